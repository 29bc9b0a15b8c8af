/*
 * Shows one of a hall's best with models, title, rank and team icons. ShowPlayer and ShowKeeper
 * turn a ranking entry or a table row into the arguments of Show, which does all the drawing. The
 * two models come from shared pools, or are built when the pool has none. Show overwrites the
 * fields that hold them, so SaveAvatar has to run before a slot is shown again; otherwise the
 * earlier models would stay under their anchors with nothing to park them by.
 */
using static Fernreach.Client.Util.Pools.JxObjectPoolMgr;

namespace Fernreach.Client.Modes.Gyms;

/// <summary>One of a hall's best: the person, a creature beside them, their title and the first three of their team.</summary>
public sealed class JxCharacterShowItem : Component
{
    private const int MostIcons = 3;
    private const float ModelScale = 110,
        IconScale = 0.6f;

    /// <summary>
    /// Sprite names, in order of place: the index is the rank less one.
    /// </summary>
    private static readonly string[] RankMarks = ["first", "second", "third"];

    [Bound]
    private SceneObject avatarCreatePoint = null!,
        petCreatePoint = null!;

    [Bound]
    private Label nameLabel = null!,
        m_realmLabel = null!,
        otherRank = null!;

    [Bound]
    private Sprite titleSprite = null!,
        firstThreeRankSprite = null!;

    [Bound]
    private Grid m_petIconGrid = null!;

    private SceneObject? m_PlayerAvatar,
        m_PetAvatar;
    private int m_PlayerId,
        m_ServerId,
        m_GymId;

    private static JxObjectPoolMgr Pools => JxObjectPoolMgr.GetInstance();

    /// <summary>
    /// The entry must have its pinfo, which is read without a test. The icons come from the
    /// defending cards, and a followedId of 0 means that no creature stands beside the player.
    /// </summary>
    public void ShowPlayer(RankingsItem entry, int gymId)
    {
        var player = entry.pinfo!;
        Show(
            player.id,
            entry.serverId,
            gymId,
            player.name ?? "",
            player.modelName,
            entry.gymTitleId,
            entry.ranking,
            true,
            player.followedId,
            null,
            entry.defCards
        );
    }

    /// <summary>
    /// A keeper goes in with 0 for player, realm and creature. The slot therefore takes no clicks
    /// and the figure stands in the middle, while the icons come from the NPC's own list of
    /// enemies.
    /// </summary>
    public void ShowKeeper(JxLocalRoadMuseumSpecial keeper, JxLocalNpc npc) =>
        Show(
            0,
            0,
            keeper.m_RoadMuseumId,
            npc.m_name,
            npc.m_NpcResName,
            keeper.m_TitleName,
            keeper.m_NpcRank,
            false,
            0,
            npc.m_petList,
            null
        );

    /// <param name="playerId">0 for somebody who is no player.</param>
    /// <param name="petList">Enemy ids.</param>
    public void Show(
        int playerId,
        int serverId,
        int gymId,
        string playerName,
        string avatrtName,
        int titleName,
        int ranking,
        bool isPlayer,
        int petId,
        List<int>? petList,
        List<Card>? cardlist
    )
    {
        (m_PlayerId, m_ServerId, m_GymId, nameLabel.Text) = (playerId, serverId, gymId, playerName);
        // Only a player has a profile to be looked at.
        Object.Require<HitBox>().Enabled = playerId != 0;
        // The plate is too narrow for realm and name on one line.
        m_realmLabel.Text = JxUIDataMgr.Instance.ShortRealmName(serverId) ?? "";
        m_realmLabel.SetActive(m_realmLabel.Text != "");
        titleSprite.SpriteName = titleName == 0 ? "" : $"elemt_{titleName}";
        // Must come before the centring below, which moves the model made here. Place puts it at
        // zero under its anchor; the negated X then cancels the anchor's offset, so an anchor at
        // -120 gives the model 120 and it stands at 0.
        CreateAvatar(avatrtName, isPlayer);
        if (petId != 0)
            CreatePet(petId);
        else
            m_PlayerAvatar?.LocalPosition = new(-avatarCreatePoint.LocalPosition.X, 0, 0); // Alone in the middle.

        if (petList != null || cardlist != null)
            m_petIconGrid.Object.DestroyChildren();
        // At most one of the two lists is given by ShowPlayer and ShowKeeper, so one of these
        // loops has nothing to do.
        foreach (int enemyId in petList?.Take(MostIcons) ?? [])
            CreatePetIcon(enemyId);
        foreach (var card in cardlist?.Take(MostIcons) ?? [])
            Fit(JxUICharacterBaseSlot.Create(card, m_petIconGrid.Object));

        // Rank 1 reads index 0 and gives "first". Rank 4 reads index 3, which is past the end and
        // gives null, so the number 4 is written instead. Rank 0 reads index -1 and also falls
        // back to the number.
        string? mark = RankMarks.ElementAtOrDefault(ranking - 1);
        firstThreeRankSprite.SpriteName = mark ?? "";
        otherRank.Text = mark == null ? $"{ranking}" : "";
    }

    /// <summary>Parks both models, so that a ranking that is refreshed need not build them again.</summary>
    public void SaveAvatar()
    {
        if (m_PlayerAvatar != null)
            Pools.SaveObject(ObjectPoolType.Character, m_PlayerAvatar);
        if (m_PetAvatar != null)
            Pools.SaveObject(ObjectPoolType.Pet, m_PetAvatar);
        // Forgotten once parked, so that a second call does not hand the same model to the pool
        // again.
        m_PlayerAvatar = m_PetAvatar = null;
    }

    /// <summary>The pools find a model by its name.</summary>
    private static SceneObject? Place(SceneObject? model, string name, SceneObject anchor, float scale)
    {
        // No model could be had, so the field stays null and SaveAvatar passes over it.
        if (model == null)
            return null;
        (model.Name, model.Parent) = (name, anchor);
        (model.LocalPosition, model.LocalRotation, model.LocalScale) = (Vector3.Zero, Quaternion.Identity, new(scale));
        // A model from the pool may already carry the animation from its last use.
        model.GetOrAdd<JxUIAvatarAnimation>();
        return model;
    }

    private void CreateAvatar(string avatarName, bool isPlayer)
    {
        // The name asked for here must be the one Place gives the model, or a parked model would
        // not be found again.
        var model = Pools.GetObject(ObjectPoolType.Character, avatarName)
            ?? JxEntityAppearence.CreateAppearence(avatarName, 0, isPlayer, true)?.Object;
        m_PlayerAvatar = Place(model, avatarName, avatarCreatePoint, ModelScale);
    }

    private void CreatePet(int petId)
    {
        var model = Pools.GetObject(ObjectPoolType.Pet, $"{petId}") ?? JxAvatarMgr.SharedInstance.CreateUiAvatar(petId);
        // Creatures differ in size, so each has a factor for this view: with 0.5 the model is
        // scaled to 110 * 0.5 = 55.
        float scale = JxCharacterDataMgr.SharedInstance.F_GetScaleByCardIdAndUI(petId, enScaleUI.scaleRoadMuseum);
        m_PetAvatar = Place(model, $"{petId}", petCreatePoint, ModelScale * scale);
    }

    private void CreatePetIcon(int enemyID)
    {
        // An id without a row in the enemy table gets no icon, so fewer than three may appear.
        if (JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(enemyID) is not { } enemy)
            return;
        var icon = ResourceMgr.CreateUiPrefab<JxUICharacterEnemySlot>("UICharacterEnemySlot", m_petIconGrid.Object);
        icon.Create(enemy);
        Fit(icon);
    }

    private void Fit(JxUICharacterBaseSlot icon)
    {
        icon.HideNameLabel(true);
        icon.SetLongPressable(false);
        icon.Object.LocalScale = new(IconScale);
        m_petIconGrid.ArrangeLater();
    }

    private void OnClickCharacterItem() =>
        JxInteractionDataMgr.SendSeeTargetInfoMessage(m_PlayerId, m_GymId, m_ServerId);
}
