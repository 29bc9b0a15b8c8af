/*
 * Marks the client's members that can be reached from a set of roots, by reading compiled method
 * bodies. The constructor does the work: it marks the roots through Reach, reads the code of the
 * outside callers, and then drains _unread, where each method read may reach and push more. After
 * that _live is complete, and IsUsed only looks members up in it. Written and IsOffered need no
 * instance.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Fernreach.Dev.Checks;

/// <summary>
/// What of the client's code can ever run: what the engine, the content and the tools call, and what that calls in turn.
/// So whatever only unused code uses is unused as well.
/// </summary>
internal sealed class LiveCode
{
    private const BindingFlags Declared =
        BindingFlags.Static
        | BindingFlags.Instance
        | BindingFlags.Public
        | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    private static readonly Assembly Client = typeof(JxAppManager).Assembly;

    private readonly ILookup<string, MethodInfo> _named = Client
        .GetTypes()
        .SelectMany(type => type.GetMethods(Declared))
        .ToLookup(method => method.Name);
    /// <summary>
    /// Keyed by module and token, since reflection can hand out unequal objects for one member, as
    /// for a generic method and its constructed forms.
    /// </summary>
    private readonly HashSet<(Module, int)> _live = [];
    private readonly Stack<MethodBase> _unread = [];

    /// <param name="namedInContent">Names that templates, tables and scripts call by.</param>
    public LiveCode(IEnumerable<string> namedInContent)
    {
        foreach (var method in namedInContent.SelectMany(name => _named[name]))
            Reach(method);
        // Constructors count as called without proof, so what they use is live too. Compiler-made
        // types wait until something reaches them.
        foreach (var type in Client.GetTypes().Where(type => !IsCompilers(type)))
        foreach (var member in type.GetMembers(Declared))
            if (member is ConstructorInfo || member is MethodInfo method && IsCalledFromOutside(method))
                Reach(member);
        foreach (
            var user in new[] { Assembly.Load("Fernreach.Desktop"), typeof(Game).Assembly, typeof(LiveCode).Assembly }
        )
        foreach (var type in user.GetTypes())
        foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            Read(method);
        // Ends even where methods call each other in a circle, since Reach pushes a method only
        // when it is first marked.
        while (_unread.TryPop(out var method))
            Read(method);
    }

    /// <summary>The members that somebody has written. Constants leave no trace in compiled code, so they are left out.</summary>
    public static IEnumerable<MemberInfo> Written() =>
        Client
            .GetTypes()
            .Where(type => !type.IsEnum && !type.IsSubclassOf(typeof(Delegate)) && !IsCompilers(type))
            .SelectMany(type => type.GetMembers(Declared))
            .Where(member =>
                member switch
                {
                    MethodInfo method => !method.IsSpecialName && !IsCompilers(method),
                    PropertyInfo property => property.GetIndexParameters() is [],
                    FieldInfo field => !field.IsLiteral && !IsCompilers(field),
                    _ => false,
                }
            );

    /// <summary>Whether other code may use it.</summary>
    public static bool IsOffered(MemberInfo member) =>
        member.DeclaringType!.IsVisible
        && member switch
        {
            MethodInfo method => method.IsPublic,
            PropertyInfo property => property.GetAccessors().Length > 0,
            FieldInfo field => field.IsPublic,
            _ => false,
        };

    /// <summary>
    /// Compiled code calls accessors and not the property itself, so one live accessor is enough
    /// for the whole property.
    /// </summary>
    public bool IsUsed(MemberInfo member) =>
        member is PropertyInfo property ? property.GetAccessors(nonPublic: true).Any(IsLive) : IsLive(member);

    private bool IsLive(MemberInfo member) => _live.Contains((member.Module, member.MetadataToken));

    /// <summary>
    /// A text equal to a method's name keeps every client method of that name, whatever its type or
    /// parameters.
    /// </summary>
    private void Read(MethodBase method)
    {
        foreach (var used in CodeUses.Members(method))
            Reach(used);
        // Messages are sent to methods by name.
        foreach (var called in CodeUses.Texts(method).SelectMany(text => _named[text]))
            Reach(called);
    }

    private void Reach(MemberInfo member)
    {
        if (member.Module.Assembly != Client || !_live.Add((member.Module, member.MetadataToken)))
            return;
        if (member is MethodBase method)
            _unread.Push(method);
        // Iterators and the like become types whose steps the runtime calls.
        if ((member as Type ?? member.DeclaringType) is { } type && IsCompilers(type))
            foreach (var step in type.GetMethods(Declared).Where(IsCalledFromOutside))
                Reach(step);
    }

    /// <summary>
    /// Overrides and interface implementations may be called through a base or interface that lives
    /// elsewhere. A virtual method that starts its own chain does not qualify by that alone and
    /// must be reached. A mark from a Fernreach namespace, other than UnusedAttribute, counts for
    /// non-virtual methods too.
    /// </summary>
    private static bool IsCalledFromOutside(MethodInfo method) =>
        method.IsVirtual && (method.GetBaseDefinition() != method || Implements(method))
        || method.CustomAttributes.Any(mark =>
            mark.AttributeType.Namespace!.StartsWith("Fernreach.") && mark.AttributeType != typeof(UnusedAttribute)
        );

    /// <summary>
    /// GetInterfaceMap throws when asked about an interface type, so those are excluded first.
    /// </summary>
    private static bool Implements(MethodInfo method) =>
        method.DeclaringType is { IsInterface: false } type
        && type.GetInterfaces().Any(known => type.GetInterfaceMap(known).TargetMethods.Contains(method));

    /// <summary>
    /// No C# identifier can hold an angle bracket, but generated names do. Whatever is nested in a
    /// generated type counts as generated too.
    /// </summary>
    private static bool IsCompilers(MemberInfo member) =>
        member.IsDefined(typeof(CompilerGeneratedAttribute))
        || member.Name.Contains('<')
        || member.DeclaringType is { } outer && IsCompilers(outer);
}
