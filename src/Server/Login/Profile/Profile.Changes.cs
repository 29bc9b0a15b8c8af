namespace Fernreach.Server.Login.Profile;

/// <summary>The player has another name, portrait or outfit.</summary>
public sealed record AppearanceChanged : GameEvent;

/// <summary>The player has had a species for the first time, and now this many.</summary>
public sealed record SpeciesDiscovered(int Count) : GameEvent;

// What the settings dialogs ask of a profile.
public sealed partial class Profile
{
    /// <summary>How many of the handbook's species the player has had. Morsels and shining forms are not among them.</summary>
    public int SpeciesFound => State.SpeciesOwned.Count(id => Tables.Species(id)?.m_isInPetindex == 1);

    private const int PortraitCount = 46;

    private const int FrameCount = 4;
    private const int RenameCrystals = 100;

    /// <summary>The first new name is free.</summary>
    private int RenamePrice => State.Renames == 0 ? 0 : RenameCrystals;

    [Handles(ProtocolId.E_GET_MODIFYNAME_MSG_6006)]
    private GetResetNameConsumeSC QuoteRename() => new() { num = RenamePrice };

    [Handles(ProtocolId.E_CONFIRM_RENAME_MSG_6002)]
    private ResetNameSC ChangeName(ResetNameCS request)
    {
        Rename(request.resetName);
        if (RenamePrice > 0)
            Get<Inventory>().Charge(ItemId.E_CRYSTAL, RenamePrice);
        State.Renames++;
        var change = new ResetNameSC { playerId = Player.Id, resetName = Player.Name };
        Get<Whereabouts>().PushToScene(ProtocolId.E_CONFIRM_RENAME_MSG_6002, change);
        Player.Raise(new AppearanceChanged());
        return change;
    }

    [Handles(ProtocolId.E_MODIFY_PORTRAIT_MSG_6003)]
    private ResetIconSC ChangePortrait(ResetIconCS request)
    {
        Require(
            int.TryParse(request.iconUrl, out var number) && number is >= 1 and <= PortraitCount,
            "There is no such portrait."
        );
        State.IconId = $"{number}";
        Player.Raise(new AppearanceChanged());
        return new() { iconUrl = State.IconId };
    }

    [Handles(ProtocolId.E_MODIFY_FRAME_MSG_6004)]
    private void ChangeFrame(ResetIconFrameCS request)
    {
        Require(request.iconFrame is >= 0 and <= FrameCount, "There is no such frame.");
        State.IconFrame = request.iconFrame;
    }

    [Handles(ProtocolId.E_PLAYERINFO_251009)]
    private PersonalInfoSC DescribeRecord() => new() { petBookCount = SpeciesFound, pvpWinCount = State.PvpWins };

    /// <summary>In whatever contest two sides meet. A friendly battle counts for nothing.</summary>
    [Listens]
    private void CountDuel(MatchSettled settled)
    {
        if (
            settled.Seat.HasWon
            && settled.Match is { Referee: not RoyalReferee } match
            && match.Mode != typeof(FriendlyDuels)
        )
            State.PvpWins++;
    }

    [Listens]
    private void CountSpecies(CreatureObtained obtained) => CountSpecies(obtained.Card);

    [Listens]
    private void CountSpecies(CreatureEvolved evolved) => CountSpecies(evolved.Card);

    private void CountSpecies(Card card)
    {
        if (State.SpeciesOwned.Add(Get<Roster>().Species(card.cardId).m_cid))
            Player.Raise(new SpeciesDiscovered(SpeciesFound));
    }
}
