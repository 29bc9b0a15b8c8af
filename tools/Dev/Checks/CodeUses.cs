using System.Reflection;
using System.Reflection.Emit;

namespace Fernreach.Dev.Checks;

/// <summary>What the methods of an assembly use, read from their compiled code. Constants leave no trace there.</summary>
internal static class CodeUses
{
    private const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<short, OpCode> Instructions = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    /// <summary>Each type with what its code uses.</summary>
    public static IEnumerable<(Type User, MemberInfo Used)> In(Assembly assembly) =>
        assembly
            .GetTypes()
            .SelectMany(type =>
                type.GetMethods(Declared)
                    .Concat<MethodBase>(type.GetConstructors(Declared))
                    .SelectMany(Members)
                    .Distinct()
                    .Select(used => (Outermost(type), used))
            );

    /// <summary>The type that the source file is named after: lambdas and iterators are compiled to types within it.</summary>
    public static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>Where the type is written: folders follow namespaces, and files types.</summary>
    public static string FileOf(Type type) =>
        $"{type.Namespace!.Replace("Fernreach.", "src/").Replace('.', '/')}/{type.Name.Split('`')[0]}.cs";

    /// <summary>The members that a method uses.</summary>
    public static IEnumerable<MemberInfo> Members(MethodBase method)
    {
        Type[]? ofType = method.DeclaringType!.IsGenericType ? method.DeclaringType.GetGenericArguments() : null;
        Type[]? ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        return Operands(
                method,
                OperandType.InlineMethod,
                OperandType.InlineField,
                OperandType.InlineType,
                OperandType.InlineTok
            )
            .Select(token => method.Module.ResolveMember(token, ofType, ofMethod)!);
    }

    /// <summary>The texts that a method uses.</summary>
    public static IEnumerable<string> Texts(MethodBase method) =>
        Operands(method, OperandType.InlineString).Select(method.Module.ResolveString);

    private static IEnumerable<int> Operands(MethodBase method, params OperandType[] kinds)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } code)
            yield break;
        for (int at = 0; at < code.Length; )
        {
            bool isLong = code[at] == 0xFE;
            var instruction = Instructions[isLong ? (short)(0xFE00 | code[at + 1]) : code[at]];
            at += instruction.Size;
            if (kinds.Contains(instruction.OperandType))
                yield return BitConverter.ToInt32(code, at);
            at += instruction.OperandType switch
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
}
