/*
 * Shows one wild creature and turns presses and battle requests into the matching action.
 * InitPetItem fills the slot and may be called again with a newer Enemy. A press goes to the
 * selection of JxInscenseWin while the creature is free, and otherwise only tells what became of
 * it. BeInBattle sends the request and NetworkProc opens the battle once the reply is accepted,
 * with _isStartingBattle tying the two together.
 */
namespace Fernreach.Client.Creatures.Catching;

/// <summary>One creature of a lure or a patch, with the marks of what has become of it.</summary>
public sealed class JxInsPetItem : JxUICharacterBaseSlot
{
    public bool CanClick = true;

    [Bound]
    private Label m_LbName = null!;

    [Bound]
    private SceneObject m_BeKill = null!,
        m_BeCatch = null!,
        m_check = null!;

    private bool _isStartingBattle;

    public Enemy MEnemy { get; private set; } = new();
    public bool IsFree => MEnemy.state == (int)WildState.Free;

    public void InitPetItem(Enemy enemy)
    {
        var card = JxCharacterDataMgr.CreateCardInfo(enemy);
        // The card is built only while the slot has no item data; a later call renews just the
        // enemy, the name and the two marks.
        if (m_itemData == null)
        {
            Create(card);
            HideNameLabel(true);
            HideStatusSprite();
        }
        MEnemy = enemy;
        JxCharacterDataMgr.SetNameByPetRank(new Card { cardId = enemy.petId }, m_LbName);
        BeKillShow(enemy.state == (int)WildState.Defeated);
        BeCatchShow(enemy.state == (int)WildState.Caught);
    }

    public void BeKillShow(bool show) => m_BeKill.SetActive(show);

    public void BeCatchShow(bool show) => m_BeCatch.SetActive(show);

    public void ShowCheck(bool show) => m_check.SetActive(show);

    /// <summary>The battle opens when the server has agreed to it.</summary>
    public void BeInBattle()
    {
        if (_isStartingBattle || !JxBattleManager.CheckTeam())
            return;
        _isStartingBattle = true;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INSCENSE_INBATTLE_1465, new IncenseStartCS { enemyPid = MEnemy.id });
    }

    protected override void Init() => this.WhileAlive.AddReplies(NetworkProc);

    protected override void ClickHandler() => ItemClick();

    private void ItemClick()
    {
        if (!CanClick)
            return;
        if (IsFree)
            JxInscenseWin.GetInstance()?.SelectPetShow(this);
        else
            JxPopupWindow.ShowText(MEnemy.state == (int)WildState.Defeated ? "INSCENSE_IS_KILL" : "INSCENSE_IS_CATCH");
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Each slot listens for this reply, so the flag lets only the one that asked go on. It is
        // cleared before Accept, so that a refused request can be sent again.
        if (!_isStartingBattle || msg.msgType != ProtocolId.E_INSCENSE_INBATTLE_1465)
            return;
        _isStartingBattle = false;
        if (msg.Accept())
            JxBattleManager.OnInscenseBattle(MEnemy);
    }
}
