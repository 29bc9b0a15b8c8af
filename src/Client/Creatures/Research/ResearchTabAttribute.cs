namespace Fernreach.Client.Creatures.Research;

/// <summary>Makes a <see cref="JxUIResearchBase"/> a tab of the research window.</summary>
/// <param name="template">Its root carries the page and is 1056 x 600.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ResearchTabAttribute(int order, string titleKey, string template) : Attribute
{
    public int Order => order;
    public string TitleKey => titleKey;
    public string Template => template;

    /// <summary>The function that must be open; unset for a tab that always is.</summary>
    public SystemType Function { get; set; }

    /// <summary>What lights the tab's red dot.</summary>
    public Dot News { get; set; }
}
