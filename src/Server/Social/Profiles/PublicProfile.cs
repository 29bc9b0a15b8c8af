namespace Fernreach.Server.Social.Profiles;

public sealed class PublicProfileState() : SavedState("public-profile")
{
    /// <summary>When the player was last online, to the minute.</summary>
    public DateTimeOffset LastSeen { get; set; }

    /// <summary>A time at which the client was certainly still running, since it was online a minute later too.</summary>
    public DateTimeOffset SurelyPresent { get; set; }
}

/// <summary>Somebody looks at this player's profile. A feature adds its score, or the team that belongs to the request.</summary>
public sealed record ProfileViewed(ChallengeTarget Target, SeeOtherPlayerInfoCS Request) : GameEvent;

/// <summary>What other players may know of a player.</summary>
public sealed class PublicProfile : Feature<PublicProfileState>
{
    private static readonly TimeSpan SeenEvery = TimeSpan.FromMinutes(1);

    /// <summary>0 while the player is online.</summary>
    public int SecondsAway =>
        (Player.IsBot ? Call.Options.HasBots : Call.OnlineIds.Contains(Player.Id))
            ? 0
            : (int)
                Math.Clamp(
                    (Now - (State.LastSeen > Own.Created ? State.LastSeen : Own.Created)).TotalSeconds,
                    1,
                    int.MaxValue
                );

    private ProfileState Own => Get<Profile>().State;

    /// <summary>Name, looks and levels, without reading any creature.</summary>
    public PlayerInfo Brief() =>
        new()
        {
            id = Player.Id,
            name = Player.Name,
            lv = Own.Level,
            vipLv = Get<VipStanding>().Level,
            modelName = Own.ModelName,
            iconUrl = Own.IconId is "" ? Own.ModelName : Own.IconId,
            iconFrame = Own.IconFrame,
        };

    public PlayerInfo Summary()
    {
        var info = Brief();
        info.fightingCapacity = Get<Formations>().Power;
        info.followedId = Get<Follower>().SpeciesId;
        info.offtime = SecondsAway;
        info.loveNum = Get<Likes>().State.Received;
        return info;
    }

    /// <summary>The whole profile, with the team that the player travels with.</summary>
    public ChallengeTarget Target()
    {
        var info = Summary();
        var target = new ChallengeTarget
        {
            id = info.id,
            playerId = info.id,
            name = Player.Name,
            level = info.lv,
            vipLevel = info.vipLv,
            modelName = info.modelName,
            iconUrl = info.iconUrl!,
            iconFrame = info.iconFrame,
            fightingCapacity = info.fightingCapacity,
            loveNum = info.loveNum,
            petsGetCount = Get<Profile>().SpeciesFound,
        };
        target.defCards.AddRange(Get<Formations>().Members());
        return target;
    }

    [Handles(ProtocolId.E_PLAYER_INFO_8100)]
    private HPSeeOtherPlayerInfoSC View(SeeOtherPlayerInfoCS request)
    {
        var other = Call.GetPlayer(request.playerId);
        var target = other.Get<PublicProfile>().Target();
        other.Raise(new ProfileViewed(target, request));
        return new()
        {
            playerInfo = target,
            isFriend = Get<Friendships>().IsFriend(other.Id),
            isShield = Get<Blocks>().Has(other.Id),
        };
    }

    [Listens]
    private void NoteSeen(TimePassed _)
    {
        var since = (Now - State.LastSeen).Duration();
        if (since < SeenEvery)
            return;
        if (since < 2 * SeenEvery)
            State.SurelyPresent = State.LastSeen;
        State.LastSeen = Now;
    }
}
