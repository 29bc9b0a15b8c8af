namespace Fernreach.Widgets.Markup;

/// <summary>Marks a field that every template carrying the component must bind or set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BoundAttribute : CopiedAttribute;
