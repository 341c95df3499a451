namespace Art.Sound;

/// <summary>Reads a content file line by line; a damaged line is noted and the rest goes on.</summary>
internal static class TextLines
{
    /// <param name="read">gets the words of a line and whether it is indented; throws <see cref="FormatException"/> on a fault</param>
    public static void Read(string file, List<string> problems, Action<string[], bool> read)
    {
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            string text = line.Split('#')[0];
            string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                read(words, char.IsWhiteSpace(text[0]));
            }
            catch (FormatException fault)
            {
                problems.Add($"{file}:{number}: {fault.Message}");
            }
        }
    }
}
