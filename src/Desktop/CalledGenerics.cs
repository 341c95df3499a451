using System.Collections;
using System.Reflection;
using System.Reflection.Emit;

namespace Desktop;

/// <summary>Reads in a method's code which generic methods it calls, with the types it calls them for: lists of the game's own structs, queries, sorting.</summary>
static class CalledGenerics
{
    const byte longCode = 0xfe;              // the first of two bytes

    static readonly string[] steps = ["MoveNext", "get_Current", "Dispose", "GetEnumerator", "ToArray", "ToList"];
    static readonly OpCode[] shortCodes = new OpCode[256], longCodes = new OpCode[256];

    static CalledGenerics()
    {
        foreach (FieldInfo field in typeof(OpCodes).GetFields())
            if (field.GetValue(null) is OpCode code) (code.Size == 1 ? shortCodes : longCodes)[code.Value & 0xff] = code;
    }

    public static IEnumerable<MethodBase> In(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code) yield break;

        Type[] types = method.DeclaringType?.GetGenericArguments() ?? [], own = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < code.Length;)
        {
            OpCode now = code[at] == longCode ? longCodes[code[++at]] : shortCodes[code[at]];
            at++;
            if (now.OperandType == OperandType.InlineMethod && Resolve(method.Module, BitConverter.ToInt32(code, at), types, own) is { } called)
            {
                yield return called;
                // Whoever makes an iterator will go through it by its interface, which names no type.
                if (now == OpCodes.Newobj && called.DeclaringType is { IsValueType: false } made && typeof(IEnumerator).IsAssignableFrom(made))
                    foreach (string step in steps)
                        if (made.GetMethod(step, BindingFlags.Public | BindingFlags.Instance, []) is { IsAbstract: false } next) yield return next;
            }
            at += now.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    static MethodBase? Resolve(Module module, int token, Type[] types, Type[] own)
    {
        // Most calls go to plain methods of the same assembly; looking these up would take most of the time.
        const int plainMethod = 0x06;
        if (token >> 24 == plainMethod) return null;

        try
        {
            return module.ResolveMethod(token, types, own) is { ContainsGenericParameters: false } called && IsCompiledLate(called) ? called : null;
        }
        catch (Exception error) when (error is ArgumentException or TypeLoadException or IOException or BadImageFormatException or NotSupportedException)
        {
            return null;                     // something that only another system has
        }
    }

    // The framework brings along what it needs for classes and for plain numbers.
    static bool IsCompiledLate(MethodBase called)
    {
        bool isFramework = called.Module.Assembly.GetName().Name!.StartsWith("System.", StringComparison.Ordinal);
        foreach (Type type in TypesOf(called))
            if (!isFramework || type is { IsValueType: true, IsPrimitive: false }) return true;
        return false;
    }

    /// <summary>What a generic method, or one of a generic type, is made for; nothing for others.</summary>
    public static Type[] TypesOf(MethodBase method) =>
        [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];
}
