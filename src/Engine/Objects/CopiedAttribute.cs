namespace Fernreach.Engine.Objects;

/// <summary>
/// Copying a live component takes its public fields and settable properties; its private state starts afresh.
/// This mark adds a private field, or all the fields that a class or an assembly declares.
/// A plain class that is marked is duplicated where it would otherwise be shared.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class | AttributeTargets.Assembly, Inherited = false)]
public class CopiedAttribute : Attribute;

/// <summary>A field that a copy never takes over, such as a cache or a registration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotCopiedAttribute : Attribute;
