namespace Fernreach.Server.App.Updates;

/// <summary>The versions of the extra resources for which a player has been rewarded.</summary>
public sealed class DownloadRewardState() : SavedState("downloadreward")
{
    public List<int> Taken { get; set; } = [];
}

/// <summary>The player has downloaded the extra resources and is owed a drop.</summary>
public sealed record DownloadRewardEarned(int DropId) : GameEvent;

/// <summary>Rewards the download of the extra resources, once per version.</summary>
public sealed class DownloadRewards : Feature<DownloadRewardState>
{
    private const int DropId = 30010001;

    // The offer asks about the first archive that is missing, and the claim names the last.
    [Handles(ProtocolId.E_IS_GET_DOWNLOAD_REWARD_6511)]
    private IsGetDownloadRewardSC Ask(IsGetDownloadRewardCS request) =>
        new() { isGet = State.Taken.Contains(LatestVersion()) };

    [Handles(ProtocolId.E_DOWNLOAD_REWARD_6510)]
    private void Claim(GetDownloadRewardCS request)
    {
        var version = LatestVersion();
        Require(version > 0 && request.ver == $"{version}", "There is no reward for that download.");
        Require(!State.Taken.Contains(version), "You already have the reward for this download.");
        State.Taken.Add(version);
        Player.Raise(new DownloadRewardEarned(DropId));
    }

    private int LatestVersion() => ResourcePackages.List(Call.Options, ResourcePackages.Extras).LastOrDefault().Version;
}
