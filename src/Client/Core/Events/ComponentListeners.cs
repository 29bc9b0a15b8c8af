namespace Fernreach.Client.Core.Events;

/// <summary>Listeners that end with a component.</summary>
/// <example><code>protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);</code></example>
public static class ComponentListeners
{
    extension(Component owner)
    {
        /// <summary>Listeners that leave when the component is disabled or hidden. Add them each time it is enabled.</summary>
        public BusListeners WhileEnabled => new(owner.WhenDisabled, owner);

        /// <summary>Listeners that leave when the component is destroyed.</summary>
        public BusListeners WhileAlive => new(owner.WhenDestroyed);
    }
}
