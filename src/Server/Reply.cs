namespace Server;

/// <summary>Replies are plain text; a value in them stands between "key=" and "key_end".</summary>
static class Reply
{
    public const string Ok = "ok";

    public static string Section(string key, object value) => $"{key}={value}{key}_end";
}
