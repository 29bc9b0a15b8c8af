namespace Fernreach.Client.Core.Singletons;

/// <summary>
/// Marks the static method, beside a store, that clears what the store keeps of the player. All of them run when the
/// login scene is entered again, so that the next account finds nothing of the last.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ForgetsPlayerAttribute : Attribute;
