using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Fernreach.Engine.Objects;

/// <summary>
/// What objects and components share: once destroyed they compare <c>== null</c>, which <c>?.</c>, <c>??</c> and
/// <c>is null</c> do not see.
/// </summary>
public abstract class Destroyable
{
    private static readonly List<Destroyable> Doomed = [];

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Whether this, or anything it belongs to, is destroyed or will be when the frame ends.</summary>
    public abstract bool IsDoomed { get; }

    internal bool DestroyRequested { get; private set; }
    private protected bool IsDying { get; private set; }

    /// <summary>Destroys this when the frame ends. Searches skip it from now on.</summary>
    public void Destroy()
    {
        if (DestroyRequested)
            return;
        DestroyRequested = true;
        Doomed.Add(this);
    }

    /// <summary>Destroys this after some seconds of scaled time.</summary>
    public void Destroy(float delay)
    {
        if (delay > 0f)
            DelayedCalls.Add(this, Destroy, delay);
        else
            Destroy();
    }

    /// <summary>Destroys this before the call returns.</summary>
    public void DestroyNow()
    {
        if (IsDying)
            return;
        IsDying = DestroyRequested = true;
        TearDown();
    }

    public static bool operator ==(Destroyable? a, Destroyable? b) =>
        ReferenceEquals(a, b) || (a is null ? b!.IsDestroyed : b is null && a.IsDestroyed);

    public static bool operator !=(Destroyable? a, Destroyable? b) => !(a == b);

    public sealed override bool Equals([NotNullWhen(true)] object? obj) => ReferenceEquals(this, obj);

    public sealed override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    internal static void DestroyDoomed()
    {
        for (int i = 0; i < Doomed.Count; i++)
            Doomed[i].DestroyNow();
        Doomed.Clear();
    }

    private protected abstract void TearDown();
}
