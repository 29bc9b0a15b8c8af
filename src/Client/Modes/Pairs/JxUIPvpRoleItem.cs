/*
 * Shows one room member's name, rating, avatar, creatures and readiness on a card that already
 * exists in the scene. The constructor finds the parts by their paths; InitRoleItemInfo then fills
 * the card or empties it, passing the team on to SetFormation, which in turn redraws the ready
 * mark through SetPrepareState.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>The card of the captain or the mate in a room.</summary>
public sealed class JxUIPvpRoleItem(SceneObject card)
{
    private const int E_MAX_FORMATION_SLOT = 4;

    /// <summary>
    /// The paths must match the names in the card's hierarchy, so renaming a child there means
    /// changing it here too.
    /// </summary>
    private readonly Label nameLabel = card.Child<Label>("AvatarSet/NameSet/Label"),
        powerLabel = card.Child<Label>("infoGrid/FightSet/Value"),
        scoreLabel = card.Child<Label>("infoGrid/ScoreSet/Value"),
        m_rankLv = card.Child<Label>("infoGrid/BadgeSet/Label");
    private readonly Sprite m_icon = card.Child<Sprite>("infoGrid/BadgeSet/Icon");
    private readonly SceneObject spritePrepare = card.Child("infoGrid/PrepareState"),
        spriteNotPrepare = card.Child("infoGrid/NoPrepareState"),
        goAll = card.Child("infoGrid"),
        m_avatarNode = card.Child("AvatarSet/AvatarNode"),
        _adjustButton = card.Child("FormationSet/Adjust");
    private readonly Grid slotGrid = card.Child<Grid>("FormationSet/SlotGrid");

    /// <summary>
    /// The record handed in, not a copy: SetFormation writes the team into it.
    /// </summary>
    private Team2PInfo? f_selfInfo;
    /// <summary>
    /// Keeps what was last told, even without a creature, so IsPrepare can be true while the card
    /// shows the player as not ready.
    /// </summary>
    private bool IsPropare;

    public Team2PInfo? F_selfInfo => f_selfInfo;
    public bool IsPrepare => IsPropare;

    /// <summary>The card shows no creature.</summary>
    public bool IsNonemateFormation { get; private set; } = true;

    public void InitRoleItemInfo(Team2PInfo? info)
    {
        f_selfInfo = info;
        JxUtils.ActiveGameObjects([goAll, m_avatarNode, slotGrid.Object], info is not null);
        // An empty place keeps just the name label, with a text that says so.
        if (info is null)
        {
            nameLabel.Text = Localization.Get("NG_TWOPVPNOPEOPLE_NAME");
            return;
        }
        nameLabel.Text = Localization.Format("D_FIGHT_TITLE_13", info.name);
        (scoreLabel.Text, powerLabel.Text) = ($"{info.score}", PvpViews.PlaceText(info.rank));
        (m_icon.SpriteName, m_rankLv.Text) = (
            PvpViews.BadgeOf(info.rankLevel),
            Localization.Get($"D_Badge_{info.rankLevel}")
        );
        _adjustButton.SetActive(info.id == JxPlayer.sharedInstance.GetId());
        // The spread makes a new list. SetFormation clears the record's formation before it
        // refills it, so passing that same list would leave it empty.
        SetFormation([.. info.formation]);
        CreateAvatar(info.model, m_avatarNode);
    }

    /// <summary>The record keeps the team, so that it goes with a mate who becomes captain.</summary>
    public void SetFormation(List<Card> cards)
    {
        IsNonemateFormation = cards.Count == 0;
        F_selfInfo?.formation.Clear();
        F_selfInfo?.formation.AddRange(cards);
        slotGrid.ShowCreatures(cards, E_MAX_FORMATION_SLOT);
        // The mark depends on the team as well: a ready player with 0 cards looks unready, and
        // turns ready here once cards arrive.
        SetPrepareState(IsPropare);
    }

    public static void CreateAvatar(string model, SceneObject parent) => parent.ShowHero(model);

    public void SetAvatar(bool visible) => m_avatarNode.SetActive(visible);

    /// <summary>Nobody looks ready without a creature.</summary>
    public void SetPrepareState(bool prepared)
    {
        IsPropare = prepared;
        spritePrepare.IsActive = prepared && !IsNonemateFormation;
        spriteNotPrepare.IsActive = !spritePrepare.IsActive;
    }
}
