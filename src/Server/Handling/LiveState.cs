using System.Reflection;

namespace Fernreach.Server.Handling;

/// <summary>
/// What only memory holds, and what nevertheless changes with the saved games or not at all: when a transaction fails, for whatever reason, it
/// is put back to how it was. That holds for every property whose setter goes through <see cref="Changed"/>. They hold values, immutable
/// collections, or other objects of this kind.
/// </summary>
public abstract class LiveState
{
    /// <summary>Called with a property's new value: <c>set => field = Changed(value)</c>.</summary>
    protected T Changed<T>(T value)
    {
        Call.Current?.Remember(this);
        return value;
    }

    internal LiveState Copy() => (LiveState)MemberwiseClone();

    internal void PutBack(LiveState copy)
    {
        for (var type = GetType(); type != typeof(LiveState); type = type.BaseType!)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.DeclaredOnly;
            foreach (var field in type.GetFields(own | BindingFlags.Public | BindingFlags.NonPublic))
                field.SetValue(this, field.GetValue(copy));
        }
    }
}
