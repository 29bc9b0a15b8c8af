/*
 * Shows an enemy with its model, name plate and sometimes a keeper, and turns a click on it into a
 * battle. Init must follow the adding of the component, since it switches state and needs the
 * state machine that OnCreate makes. A click passes the checks in OnClickEnemy, then either sends
 * a battle request or, for a guild-war enemy, asks the player first. m_initFinish and
 * m_isEnterBattle close the enemy to clicks just after its start and while a request is under way.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>A creature that stands in the world as an opponent: one of the field, or the defender of a guild-war point.</summary>
public sealed class JxEnemyController : JxCharacterControllerBase
{
    /// <summary>
    /// Init passes the style straight to CreateAvatar as its scale mode, so GuildWarStyle must
    /// equal LargeModel to be enlarged, and FieldStyle must differ from it.
    /// </summary>
    public const int FieldStyle = 1,
        GuildWarStyle = LargeModel;

    /// <summary>The type of enemy that fights only players of at least its level.</summary>
    private const int ProudType = 2;
    private const float Reach = 1.2f;
    /// <summary>
    /// Serves twice: as the wait after the start before clicks count, and as the wait after a
    /// battle reply before they count again.
    /// </summary>
    private const float SettleSeconds = 0.2f;
    private const float PlateGap = 0.3f;
    private const float KeeperPlateHeight = 2.1f;

    /// <summary>
    /// Relative to the enemy, and used when the keeper's own record parses to zero.
    /// </summary>
    private static readonly Vector3 UsualKeeperPlace = new(2, 0, 0);

    private JxLocalCharacterInfo? m_localCharacterInfo;
    private int m_emenyStyle;
    private int m_remainTime;
    /// <summary>
    /// True from the sending of a battle request until shortly after its reply or the
    /// E_ENEMY_ENTER_BATTLE message.
    /// </summary>
    private bool m_isEnterBattle;
    private bool m_initFinish;

    /// <summary>
    /// Starts as a blank record, so the id getters work even before Init.
    /// </summary>
    public Enemy EnemyInfo { get; private set; } = new();

    /// <summary>The server's id of this appearance.</summary>
    public int GetEnemyId() => EnemyInfo.id;

    /// <summary>
    /// The id in the local tables, under which Init also looks for the keeper's NPC record.
    /// </summary>
    public int GetLocalEnemyId() => EnemyInfo.enemyId;

    public void Init(Enemy enemy, int style)
    {
        (EnemyInfo, m_emenyStyle) = (enemy, style);
        // With an unknown species the record is kept, but no model, plate or timer is made.
        m_localCharacterInfo = JxCharacterDataMgr.SharedInstance.GetLocalCharacter(enemy.petId);
        if (m_localCharacterInfo is not { } species)
            return;
        // The model comes first: StartSpeact gives up without one, and ShowName measures its
        // renderers. The keeper comes last, so that it neither raises the enemy's plate nor takes
        // part in the layer change.
        CreateAvatar(species.m_modelName, Object, style);
        SwitchState(CharacterState.IDLE);
        ChangeLayer(PlayerType.EnemyNpc);
        ShowName(style);
        StartRoutine(InitNavmesh);
        // Zero or less means that no expiry is scheduled.
        if ((m_remainTime = enemy.remainingTime) > 0)
            StartRoutine(Expire);
        if (style == FieldStyle && JxSceneDataMgr.SharedInstance.GetNpcInfo(enemy.enemyId) is { } keeper)
            CreateKeeper(keeper);
    }

    public void ShowName(int style)
    {
        // The plate is made once; later calls change nothing.
        if (m_titleController != null || m_localCharacterInfo is not { } species)
            return;
        var text = style == FieldStyle ? species.m_name : $"{Localization.Get("ACTIVITY_TITLE_837")}\n{species.m_name}";
        m_titleController = JxShowNameController.ShowNpcName(text, m_topShowPoint, isPass: false);
        m_titleController?.Kind = PlateKind.WildCreature;
        // The higher of the table's height and the measured top wins. With a table height of 1.5
        // and a model reaching 2.4, the top counts as 2.7, so the plate goes to 2.7. Without
        // renderers the top is 0 and the table decides.
        RaiseTitle(MathF.Max(style == FieldStyle ? species.m_petNameHigh : species.m_bossPetNameHigh, TopOfModel()));
    }

    /// <summary>An opponent is drawn larger than the wild creatures that the species' heights are for.</summary>
    private float TopOfModel() =>
        Object
            .GetAllInChildren<ModelRenderer>()
            .Select(part => part.Bounds.Max.Y - Object.Position.Y + PlateGap)
            .DefaultIfEmpty()
            .Max();

    public void OnClickEnemy(SceneObject? enemy)
    {
        // The click message reaches all subscribed enemies, so each must compare the target with
        // its own object.
        if (!m_initFinish || enemy != Object || m_isEnterBattle)
            return;
        if (m_emenyStyle == GuildWarStyle)
            OfferGuildBattle();
        else if (EnemyInfo.type == ProudType && JxPlayer.sharedInstance.GetLv() < EnemyInfo.level)
            JxPopupWindow.ShowText("THERION_NO_LEVEL", EnemyInfo.level);
        else
        {
            // Set before sending, so a second click cannot send a second request. The level check
            // above lets equals through: against level 30, a player of 29 is refused and one of 30
            // fights.
            m_isEnterBattle = true;
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_GO_BATTLE_PETBREAK_2061,
                new SceneStartBattleCS { enemyPId = EnemyInfo.id }
            );
        }
    }

    /// <summary>
    /// Runs when the player agrees to the question of OfferGuildBattle. Without a scene the area id
    /// is 0.
    /// </summary>
    public void GoGulidWar() => JxBattleManager.OnGuildBattle(EnemyInfo, JxSceneMgr.Instance?.areaId ?? 0);

    protected override void OnStart()
    {
        Object.Get<CapsuleCollider>()?.Radius = Reach;
        CallLater(() => m_initFinish = true, SettleSeconds);
    }

    protected override void OnChatacterEnable() =>
        this
            .WhileEnabled.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnClickEnemy)
            .Add(JxMacro.E_ENEMY_ENTER_BATTLE, AcceptChallengesAgain)
            .AddReplies(NetworkProc);

    protected override void IdleStateEnter() => StartSpeact();

    protected override void IdleStateExit() => StopSpeact();

    private void NetworkProc(RspMsgCntx msg)
    {
        // The reply is offered to other enemies too; only one that is waiting for it may accept
        // it.
        if (msg.msgType != ProtocolId.E_GO_BATTLE_PETBREAK_2061 || !m_isEnterBattle)
            return;
        msg.Accept();
        AcceptChallengesAgain();
    }

    /// <summary>The server does not call an enemy away, so it leaves by itself when its time is up.</summary>
    private IEnumerator Expire()
    {
        // Only announces the end, first by id and then as a one-item list; removing the object is
        // left to the listeners.
        yield return Wait.RealSeconds(m_remainTime);
        Messenger.Broadcast(JxMacro.E_REMOVE_PETBREAK, EnemyInfo.id);
        Messenger.Broadcast<List<Enemy>?, bool, bool>(JxMacro.E_UPDATE_ENEMY_LIST, [EnemyInfo], false, false);
    }

    private void AcceptChallengesAgain() => CallLater(() => m_isEnterBattle = false, SettleSeconds);

    private void OfferGuildBattle()
    {
        if (CheckState(CharacterState.PATHFINDING))
            return;
        var data = JxUIDataMgr.Instance;
        // The first obstacle found is the one shown, so the order matters: a player with no
        // alliance hears of that even if the war is also closed.
        var obstacle =
            data.m_AllianceInfo.allianceId == 0 ? "ACTIVITY_TITLE_841"
            : data.m_gulidWarPetData.isOpen == 0 ? "ACTIVITY_TITLE_845"
            : data.m_gulidWartime < 1 ? "ACTIVITY_TITLE_844"
            : data.GetCardsGulidWar().Count == 0 ? "ACTIVITY_TITLE_852"
            : null;
        if (obstacle != null)
            JxPopupWindow.ShowText(obstacle);
        else
            JxQueryWindow.Ask(
                "ARENA_TITLE_12",
                Localization.Format("ACTIVITY_TITLE_870", data.m_gulidWartime),
                GoGulidWar
            );
    }

    /// <summary>The person who stands beside some field enemies.</summary>
    private void CreateKeeper(JxLocalNpc keeper)
    {
        // Without a model the keeper is left out and the enemy stands alone.
        if (JxAvatarMgr.SharedInstance.CreateAvatarAndPlayIdle(keeper.m_NpcResName, 0) is not { } model)
            return;
        model.Name = $"{keeper.m_id}";
        var place = JxUtils.ParseVector3(keeper.m_pos);
        Placement.At(place == Vector3.Zero ? UsualKeeperPlace : place, ModelTurn).Apply(model, Object);
        // This plate hangs on the keeper's model at a fixed height and is not kept in
        // m_titleController, which belongs to the enemy.
        JxShowNameController
            .ShowNpcName(keeper.m_name, model, isPass: false)
            ?.Object.LocalPosition = Vector3.Up * KeeperPlateHeight;
    }
}
