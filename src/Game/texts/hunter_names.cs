/*
 * Looks a hunter's name up in a fixed table, first by face number for the row and then by language
 * for the column.
 */
namespace Game;

/// <summary>What the hunters are called, by face number. There are no Chinese names: "TAIWAN" shows the English ones.</summary>
public static class hunter_names
{
    /// <summary>
    /// The place in the list is the face number, so the empty first row keeps face 1 at Peter, and
    /// a row put in between would rename those after it.
    /// </summary>
    static readonly (string english, string korean, string japanese)[] all =
    [
        ("", "", ""),
        ("Peter", "피터", "ピーター"), ("Lily", "릴리", "ユリ"), ("Johnson", "존슨", "ジョンソン"), ("Frank", "프랭크", "フランク"),
        ("Mila", "밀라", "ミーラ"), ("Amy", "에이미", "エイミー"), ("Malik", "말릭", "マリック"), ("BR-101 Skull", "BR-101 스컬", "BR-101 スカル"),
        ("AR-302 Bigfoot", "AR-302 빅풋", "AR-302 ビッグフット"), ("Paul", "폴", "ポール"), ("Max", "맥스", "マックス"), ("Code X", "코드네임 X", "コードネーム X"),
        ("Poly", "폴리", "ポリ"), ("Dominic ", "도미닉", "ドミニク"), ("Mia", "미아", "ミア"), ("Victor", "빅터", "ビクター"),
        ("Clare", "클레어", "クレア"), ("Jack", "잭", "ジャック"), ("MR-201 Boxster", "MR-201 박스터", "MR-201 バクスター"), ("Kai", "카이", "カイ"),
        ("Jacob", "제이콥", "ジェイコブ"), ("Raina", "레이나", "レイナ"), ("MR-303 BigDog", "MR-303 빅독", "MR-303 ビッグドック"), ("BR-202 Redbull", "BR-202 레드불", "BR-202 レッドブル"),
    ];

    /// <summary>
    /// Face 0 gives an empty name; a face outside the table throws.
    /// </summary>
    public static string of(int face, string language) => language switch
    {
        "KOREA" => all[face].korean,
        "JAPAN" => all[face].japanese,
        _ => all[face].english,
    };
}
