/*
 * Looks through the methods of the client's assembly for those marked with CasesOfAttribute, and
 * reports each whose declaring type is not a static class.
 */
using System.Reflection;

namespace Fernreach.Dev.Checks;

/// <summary>Verifies that a feature's message cases stand where they are looked for: in a static class.</summary>
public sealed class MessageCasesCheck : IContentCheck
{
    private const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    /// <summary>
    /// A static class is compiled as both abstract and sealed. The attribute is compared by its
    /// open generic name, which matches whatever its type argument is.
    /// </summary>
    public void Run(CheckReport report) =>
        report.Faults.UnionWith(
            typeof(JxAppManager)
                .Assembly.GetTypes()
                .Where(type => type is not { IsAbstract: true, IsSealed: true })
                .SelectMany(type => type.GetMethods(Declared))
                .Where(method =>
                    method.CustomAttributes.Any(mark => mark.AttributeType.Name == typeof(CasesOfAttribute<>).Name)
                )
                .Select(method => $"{method.DeclaringType!.Name}.{method.Name}: message cases belong in a static class")
        );
}
