/*
 * Holds one fixed set of name-window texts per language, and of picks the set by language code. An
 * empty code is first replaced by the device's language, and any code without a case, from either
 * source, ends in English. The sets are built once and shared by all callers.
 */
namespace Game;

/// <summary>What the title says in each language.</summary>
public sealed record title_texts(string player_name_insert_string, string bottom_info_text, string player_name_alert_same, string player_name_alert_no_change,
    string player_name_create_ok_text, string player_name_alert_space, string player_name_wrong, string player_name_next_btn_text)
{
    /// <summary>
    /// The arguments go by position and are all strings, so two swapped lines still compile and
    /// merely show the wrong message. A new text needs its place in the record and in all four
    /// sets.
    /// </summary>
    static readonly title_texts english = new(
        "Please create a team name.",
        "Special characters and spaces cannot be created.",
        "The name already exists!",
        "The created name cannot be changed. \nPlease decide carefully.",
        "Team name has been create!",
        "Spaces cannot be created.",
        "The name contains a word that cannot be created.",
        "Skip");

    /// <summary>
    /// The second text says more than in the other languages: names with improper words are deleted
    /// once found.
    /// </summary>
    static readonly title_texts korean = new(
        "당신의 팀 이름을 입력해주세요.",
        "특수문자와 공백은 생성이 불가능합니다. 부적절한 단어가 포함된 닉네임은 발견 즉시 삭제됩니다.",
        "중복된 이름이 있습니다!",
        "생성된 팀 이름은 변경할수 없습니다. 신중히 결정해 주세요.",
        "팀 이름이 생성 되었습니다!",
        "공백은 생성이 불가능합니다.",
        "생성할 수 없는 단어가 포함되었습니다.",
        "건너뛰기");

    static readonly title_texts japanese = new(
        "チーム名を作ってください.",
        "特殊文字とスペースは生成できません.",
        "名前はすでにあります!",
        "生成された名前は変更できません. 慎重に決定してください.",
        "チーム名が作成されました！",
        "スペースは生成できません.",
        "名前に生成できない単語が含まれています.",
        "スキップ");

    static readonly title_texts taiwanese = new(
        "請為您的團隊建立一個名稱.",
        "無法建立特殊字元和空格.",
        "這個名字已經存在了！",
        "建立的名稱無法變更. 請慎重決定.",
        "團隊名稱已建立！",
        "無法創建空格.",
        "該名稱包含無法建立的單字.",
        "跳過");

    /// <param name="language">A stored choice, or "" for the device's own language.</param>
    public static title_texts of(string language) => (language == "" ? text_script.system_language() : language) switch
    {
        "KOREA" => korean,
        "JAPAN" => japanese,
        "TAIWAN" => taiwanese,
        _ => english,
    };
}
