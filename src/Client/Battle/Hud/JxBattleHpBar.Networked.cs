/*
 * Adds the target marker, its effectiveness sign and the emote bubble to the status bar.
 * SetUpNetworkedParts registers the listeners and builds the bubble, and from then on broadcasts
 * drive everything. The two target broadcasts share MarkAsTarget and differ only in the rule they
 * pass to it; a click on the marker then broadcasts m_owner as the chosen target. A chat message
 * reaches each enabled bar, and BattleChatShow lets only the bar of the sender's index react.
 */
namespace Fernreach.Client.Battle.Hud;

// What only battles against other players use: the target marker and the emote bubble.
public partial class JxBattleHpBar
{
    public SceneObject? m_SelectTargetObj;

    /// <summary>How the chosen move would work on this one, unless it is the ordinary case. Against several, its button cannot tell.</summary>
    public SceneObject? m_hitMark,
        m_hitBan;
    public Sprite? m_hitArrow;

    /// <summary>The height of the chat bubble, from the bar's.</summary>
    public float ChatY = -83;
    private JxBattleFaceChatPanel m_chatFace = null!;

    protected override void OnEnable() => this.WhileEnabled.Add<PVPChatSC>(JxMacro.E_BATTLE_CHAT_SHOW, BattleChatShow);

    private void SetUpNetworkedParts()
    {
        Listen<JxCharacterEntity?, bool>(JxMacro.BATTLE_SELECT_TARGET_VISIBLE, OnSetSelectTargetVisible);
        Listen<JxCharacterEntity?, bool>(JxMacro.BATTLE_SELECT_TARGET_VISIBLE_BYTEAM, OnSetSelectTargetVisibleByTeam);
        Listen<JxCharacterEntity>(JxMacro.E_ROYAL_PLAYER_OFFLINE, OnOffLinePlayer);
        m_SelectTargetObj?.Child("Root/Sprite").OnClick(OnClickSelectTarget);
        m_SelectTargetObj?.SetActive(false);
        // The bubble is a child of the health slider, so LocalPosition counts from there and the
        // bubble travels with the sliding bar.
        m_chatFace = ResourceMgr.CreateUiPrefab<JxBattleFaceChatPanel>("BattleChat", m_hpSlider.Object);
        // The opponents' bars are at the right edge, so their bubbles open to the left.
        m_chatFace.Object.LocalPosition = new(m_campType == CampType.E_ENEMY ? -275 : 275, ChatY, 0);
        m_chatFace.SetActive(false);
    }

    private void OnOffLinePlayer(JxCharacterEntity entity)
    {
        if (entity == m_owner)
            Object.SetActive(false);
    }

    private void OnClickSelectTarget()
    {
        if (m_owner is null)
            Log.Error("The chosen target is gone.");
        else
            Messenger.Broadcast(JxMacro.BATTLE_SELECT_TARGET, m_owner);
    }

    /// <summary>
    /// Type 2 marks only the chooser itself, 4 its whole camp, 1 and 3 its opponents, 5 and 6
    /// everyone. Other types give null.
    /// </summary>
    private void OnSetSelectTargetVisible(JxCharacterEntity? pPlayerEntity, bool pVisible) =>
        MarkAsTarget(pPlayerEntity, pVisible, (chooser, owner, targetType) => targetType switch
            {
                2 => owner == chooser,
                4 => owner.m_eCamp == chooser.m_eCamp,
                1 or 3 => owner.IsOpponentOf(chooser),
                5 or 6 => true,
                _ => null,
            });

    /// <summary>
    /// Here type 2 covers the whole camp, not just the chooser, and type 1 leaves out the chooser's
    /// team mate even if the camps differ. Types 3, 4 and 5 give null.
    /// </summary>
    private void OnSetSelectTargetVisibleByTeam(JxCharacterEntity? pPlayerEntity, bool pVisible) =>
        MarkAsTarget(pPlayerEntity, pVisible, (chooser, owner, targetType) => targetType switch
            {
                6 => true,
                2 => owner.m_eCamp == chooser.m_eCamp,
                1 => owner.m_eCamp != chooser.m_eCamp
                    && owner.m_playerEntity != chooser.m_playerEntity.m_teamMatePlayerEntity,
                _ => null,
            });

    /// <param name="canBeChosen">Judges by the chosen move's target type; null leaves the marker as it is.</param>
    private void MarkAsTarget(
        JxCharacterEntity? chooser,
        bool isChoosing,
        Func<JxCharacterEntity, JxCharacterEntity, int, bool?> canBeChosen
    )
    {
        if (!isChoosing || chooser is null || m_owner is null or { m_battleState: JxEntityBattleState.E_DEAD })
            m_SelectTargetObj?.SetActive(false);
        else if (
            JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(chooser.GetCurrUseSkillInfo()?.m_id ?? 0) is not { } move
        )
            Log.Error("There is no move to choose a target for.");
        else if (canBeChosen(chooser, m_owner, (int)chooser.GetCurrUseSkillTargetType(move)) is { } isShown)
        {
            m_SelectTargetObj?.SetActive(isShown);
            ShowHit(chooser);
        }
    }

    private void ShowHit(JxCharacterEntity chooser)
    {
        // Units that are not opponents count as ordinary, which hides the sign below.
        var mark =
            m_owner!.IsOpponentOf(chooser) && chooser.GetCurrUseSkillInfo() is { } move
                ? Effectiveness.Of(move, m_owner, chooser)
                : Effectiveness.Ordinary;
        m_hitMark?.SetActive(mark != Effectiveness.Ordinary);
        if (m_hitArrow is not null)
            mark.Show(m_hitArrow, m_hitBan);
    }

    private void BattleChatShow(PVPChatSC mPVPChatSC)
    {
        // In a team battle against the computer the index is the seat, otherwise the owner's
        // battle index. Without an owner that is null, which equals no index.
        if (mPVPChatSC.index != (Store.IsTeamPve() ? m_posIndex : m_owner?.GetBattleIndex()))
            return;
        // An empty bar shows no bubble. Only the player who sent the emote is told why.
        if (m_hpSlider.Value > 0)
            m_chatFace.Init(mPVPChatSC);
        else if (mPVPChatSC.index == Store.F_GetSelfBattleIndex())
            JxPopupWindow.ShowText("BATTLE_CHAT_CUR_NO_PET");
    }
}
