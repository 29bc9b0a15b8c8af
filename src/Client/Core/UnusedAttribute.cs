namespace Fernreach.Client.Core;

/// <summary>
/// It belongs to the game's own vocabulary, nothing here uses it yet, and it stays. On a type it speaks of all that
/// the type offers in that file.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class UnusedAttribute : Attribute;
