namespace Fernreach.Client.Social.Profiles;

/// <summary>How another player is drawn, wherever they appear.</summary>
public static class PlayerViews
{
    public const int TeamSize = 6;

    /// <param name="name">A model's name or a chosen portrait; none gives the default hero.</param>
    public static void ShowPortrait(this Sprite sprite, string? name)
    {
        name =
            JxAppManager.IsApCheck() ? JxAppManager.GetReviewPortrait()
            : name is null or "" or "0" ? HeroModels.Male
            : name;
        sprite.Atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(name);
        sprite.SpriteName = name;
    }

    /// <summary>The portrait that a player has chosen, or else that of their hero.</summary>
    public static void ShowPortrait(this Sprite sprite, PlayerInfo? player) =>
        sprite.ShowPortrait(player?.iconUrl is null or "" ? player?.modelName : player.iconUrl);

    /// <summary>Level 0 shows nothing.</summary>
    public static void ShowVip(this Label label, int level) => label.Text = level > 0 ? $"VIP {level}" : "";

    /// <summary>Replaces what stands on an anchor by a player's model.</summary>
    public static void ShowHero(this SceneObject anchor, string? modelName)
    {
        anchor.DestroyChildren();
        JxCommonFunctionMgr.Instance.GetPlayerObj(modelName, anchor)?.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Puts a player's team on six places, and tells which creature is tapped.</summary>
    public static void ShowTeam(IEnumerable<SceneObject> places, List<Card> team, Action<Card> tapped)
    {
        foreach (var (index, place) in places.Index())
        {
            place.DestroyChildren();
            var card = team.ElementAtOrDefault(index);
            var slot = JxUICharacterReviewSlot
                .CreateByCardInfo(card, hideName: true, place)
                .Require<JxUICharacterReviewSlot>();
            slot.Require<HitBox>().Enabled = false;
            slot.SetStatusSprite(null);
            slot.GetIconSetCS()?.SetNormalLockIcon(false);
            place.Require<HitBox>().Clicked = card == null ? null : _ => tapped(card);
        }
    }

    public static string GuildOf(ChallengeTarget player) =>
        player.allianceId != 0 ? player.allianceName : Localization.Get("NONE");

    public static PlayerInfo SummaryOf(ChallengeTarget player) =>
        new()
        {
            id = player.playerId,
            lv = player.level,
            name = player.name,
            vipLv = player.vipLevel,
            modelName = player.modelName,
            iconUrl = player.iconUrl,
        };

    public static PlayerInfo SummaryOf(PVPPlayer player) =>
        new()
        {
            id = player.playerId,
            lv = player.level,
            name = player.name,
            vipLv = player.vipLevel,
            modelName = player.modelName,
            iconUrl = player.iconUrl,
        };
}
