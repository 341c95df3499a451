using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;

namespace Desktop;

/// <summary>
/// Compiles the game's methods in the background while the title is shown, and the generic ones that they call. Each
/// would otherwise be compiled when it is first called: 1,800 of them as the camp appears, and the others in the middle of a fight.
/// </summary>
static class WarmUp
{
    const BindingFlags all = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;
    const int deepest = 20;                                  // twice as deep as the game's calls go

    /// <summary>How much is done, from 0 to 1.</summary>
    public static Func<float> Start(params Assembly[] assemblies)
    {
        float share = 0;
        new Thread(() =>
        {
            Type[] types = [.. assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters)];
            for (int i = 0; i < types.Length; i++)
            {
                foreach (MethodBase method in MethodsOf(types[i])) Compile(method);
                Volatile.Write(ref share, (i + 1f) / types.Length);
            }
            // Nobody waits for these: most are called by screens that open later.
            try
            {
                var seen = new HashSet<MethodBase>();
                foreach (MethodBase method in types.SelectMany(MethodsOf)) CompileGenerics(method, seen, depth: 0);
            }
            catch (Exception error)
            {
                Log.Error($"Some methods are not compiled ahead: {error.Message}");
            }
        }) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "warm-up" }.Start();
        return () => Volatile.Read(ref share);
    }

    static IEnumerable<MethodBase> MethodsOf(Type type) =>
        type.GetMethods(all).Concat<MethodBase>(type.GetConstructors(all)).Where(static method => !method.IsAbstract && !method.ContainsGenericParameters);

    // A method that calls itself for ever larger types would have no end.
    static void CompileGenerics(MethodBase caller, HashSet<MethodBase> seen, int depth)
    {
        if (depth == deepest) return;

        foreach (MethodBase called in CalledGenerics.In(caller))
        {
            if (!seen.Add(called)) continue;
            if (!called.IsAbstract) Compile(called);
            CompileGenerics(called, seen, depth + 1);
        }
    }

    static void Compile(MethodBase method)
    {
        try
        {
            // A virtual method that overrides none, as every step of a routine, is passed over until somebody has asked for its address.
            if (method.IsVirtual) method.MethodHandle.GetFunctionPointer();
            Type[] types = CalledGenerics.TypesOf(method);
            if (types.Length == 0) RuntimeHelpers.PrepareMethod(method.MethodHandle);
            else RuntimeHelpers.PrepareMethod(method.MethodHandle, Array.ConvertAll(types, static type => type.TypeHandle));
        }
        catch (Exception)
        {
            // It cannot be compiled ahead, as some of other systems: its first call will tell whether that matters.
        }
    }
}
