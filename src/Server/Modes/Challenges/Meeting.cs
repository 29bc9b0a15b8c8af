namespace Fernreach.Server.Modes.Challenges;

/// <summary>Two players who fight once both are ready.</summary>
public abstract class Meeting(string name) : SavedRow(name)
{
    public int HostId { get; set; }

    /// <summary>0 while nobody has come.</summary>
    public int GuestId { get; set; }
    public HashSet<int> ReadyIds { get; set; } = [];

    public bool Includes(int playerId) => playerId == HostId || playerId == GuestId;

    public int OtherThan(int playerId) => playerId == HostId ? GuestId : HostId;

    public void SetReady(int playerId, bool isReady)
    {
        if (isReady)
            ReadyIds.Add(playerId);
        else
            ReadyIds.Remove(playerId);
    }

    /// <summary>Whether both are ready. If so their readiness is used up, since a rematch needs it anew.</summary>
    public bool TakeReadiness()
    {
        if (!ReadyIds.Contains(HostId) || !ReadyIds.Contains(GuestId))
            return false;
        ReadyIds.Clear();
        return true;
    }
}

/// <summary>A challenge from the host to the guest, until it is turned down or either leaves its room.</summary>
[IndexedBy(nameof(GuestId))]
public sealed class Challenge() : Meeting("challenges")
{
    public bool IsAccepted { get; set; }
}

/// <summary>A room that its host keeps open for whoever comes.</summary>
[IndexedBy(nameof(RealmId))]
public sealed class RingRoom() : Meeting("rings")
{
    public int RealmId { get; set; }
    public string Name { get; set; } = "";
    public int MinLevel { get; set; }
    public int MaxLevel { get; set; }

    /// <summary>Both are empty for a ring without a password.</summary>
    public string Salt { get; set; } = "";
    public string PasswordDigest { get; set; } = "";

    public bool IsLocked() => PasswordDigest != "";

    public bool Admits(int level) => level >= MinLevel && level <= MaxLevel;

    public void Lock(string password)
    {
        Salt = Secret.Create();
        PasswordDigest = Secret.Digest(Salt + password);
    }

    public bool OpensTo(string password) => !IsLocked() || Secret.Digest(Salt + password) == PasswordDigest;
}
