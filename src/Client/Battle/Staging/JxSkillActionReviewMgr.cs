/*
 * Runs a practice scene for one creature. Open stores its species and moves in static fields,
 * which survive the change of scene, and OnStart builds the opponents and the creature from them
 * through CreateEntity. The attack methods go through Perform, which requires an idle creature,
 * changes its state and starts separate routines for the clip, the hit and the skill's
 * description. EndReview clears the static data on quitting and when the component is destroyed.
 */
using static Fernreach.Client.Battle.Units.JxCharacterEntity;

namespace Fernreach.Client.Battle.Staging;

/// <summary>The scene in which a creature practises its attacks on an opponent that cannot faint.</summary>
public class JxSkillActionReviewMgr : Component
{
    private const int PracticeDamage = 50;
    private const int PracticeHp = 99_999_999;
    private const float DescriptionDelay = 0.3f;

    /// <summary>From the beginning of an attack until it hits.</summary>
    private const float HitDelay = 0.35f;

    /// <summary>The species to show; it must be set before the scene starts.</summary>
    public static JxLocalCharacterInfo? m_staLocalCharacter;
    public static readonly List<JxCharacterEntity> m_staEnemyEntityList = [];

    /// <summary>The moves of the creature that practises; without any, those of its species are shown.</summary>
    private static readonly List<int> s_moves = [];

    [Bound]
    public SceneObject m_characterLayerTrans = null!;

    [Bound]
    public SceneObject m_quitBtn = null!;

    [Bound]
    public SceneObject m_speedBtn = null!;

    [Bound]
    public JxBattleSkillDescPanel m_skillDescPanel = null!;
    public List<string> m_enemyNameList = [];
    public JxCharacterEntity? m_playerEntity;

    /// <summary>Leaves the world for the practice field.</summary>
    public static void Open(Card creature)
    {
        // Without a known species, during a battle or while a scene is loading nothing happens,
        // and the static fields stay as they are.
        if (
            JxCharacterDataMgr.SpeciesOf(creature) is not { } species
            || Attention.BattleIsOpen
            || AsyncLoadingScene.mStaIsLoadingNow
        )
            return;
        m_staLocalCharacter = species;
        // The moves are appended, so the list has to be empty here, which EndReview sees to. Both
        // fields must be filled before the scene loads, as OnStart reads them.
        s_moves.AddRange(JxCharacterDataMgr.SortSkill(creature.skills).Select(move => move.skillId));
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        Scene.Load("SkillActionReview");
    }

    public void QuitReview(SceneObject go)
    {
        EndReview();
        // The map is loaded anew, and puts the player where a journey has last led them.
        if (JxMainPlayerController.SharedInstance is { } player)
            player.SetPortalPoint(player.Object.Position, player.Object.EulerAngles.Y);
        JxSceneDataMgr.SharedInstance.ToLoadMap();
    }

    public void ChangeToIdleState()
    {
        Clock.TimeScale = 1;
        // The creature is null if no species was set, and is then passed over.
        foreach (var unit in m_staEnemyEntityList.Append(m_playerEntity))
            unit?.GetStateMachine().ChangeState(new JxCharacterEntity_IdleState());
    }

    public void DoNormalAttack(SceneObject go) => Perform(new JxCharacterEntity_NormalAttackState(), "attack");

    public void DoCriticalAttack(SceneObject go) => Perform(new JxCharacterEntity_CriticalAttackState(), "critical");

    public void DoNormalSkill(SceneObject go)
    {
        if (m_playerEntity?.m_normalSkillInfo is { } move)
            Perform(new JxCharacterEntity_NormalSkillState(), "buffact", move);
    }

    public void DoSuperSkill(SceneObject go)
    {
        if (m_playerEntity?.m_superSkillInfo is { } move)
            Perform(new JxCharacterEntity_SuperSkillState(), JxAvatarMgr.Speact, move);
    }

    /// <summary>
    /// For the player's side the name plays no part: the species is m_staLocalCharacter, which must
    /// be set. An opponent is looked up by name, and that name must exist.
    /// </summary>
    public JxCharacterEntity CreateEntity(string name, CampType camp, int pos)
    {
        var species =
            camp == CampType.E_PLAYER
                ? m_staLocalCharacter!
                : JxCharacterDataMgr.SharedInstance.GetLocalCharacter(name)!;
        // The card goes in at level 1, but damage and health are overwritten on the result, so
        // that all creatures here have the same figures whatever their species.
        var creature = JxBattleWaveInfo.Property.Describe(
            new Card
            {
                cardId = species.m_id,
                level = 1,
                hp = PracticeHp,
            },
            pos
        );
        (creature.m_ability.m_physicalDmg, creature.m_ability.m_magicalDmg, creature.m_ability.m_hp) = (
            PracticeDamage,
            PracticeDamage,
            PracticeHp
        );
        var unit = JxBattlePlayerEntity
            .Create(camp, (int)camp, m_characterLayerTrans, "")
            .CreateUnit(creature, m_characterLayerTrans, "");

        // Its first move stands for the ordinary skill, and its strongest for the super skill.
        var known =
            camp == CampType.E_PLAYER && s_moves.Count > 0
                ? JxBattleWaveInfo.Property.CreateFromMem(species, s_moves)
                : creature;
        // Only the practising creature uses s_moves; the unit itself is still built from the plain
        // card. With powers 40, 90 and 60 the first move becomes the normal skill and the second
        // the super skill, and a single move serves as both. With no active move both are null,
        // and the two skill methods do nothing.
        var moves = known.GetSkillInfoList(SkillType.E_ACTIVE_SKILL);
        (unit.m_normalSkillInfo, unit.m_superSkillInfo) = (
            moves.FirstOrDefault(),
            moves.MaxBy(move => move.m_skillPower)
        );
        unit.SetActive(true);
        return unit;
    }

    protected override void OnStart()
    {
        JxAvatarMgr.SharedInstance.ClearAvatarABList();
        m_quitBtn.OnClick(QuitReview);
        m_speedBtn.SetActive(false);
        Joystick.SharedInstance?.SetActive(false);
        // Without a species the scene stays empty, but the quit button already works.
        if (m_staLocalCharacter is null)
            return;
        JxBattleDataMgr.SharedInstance.m_isInSkillReview = true;
        JxBattleDataMgr.SharedInstance.m_currInstanceInfo = new() { m_isFullHpAndState = true };
        // Opponents are numbered from 0 in the order of their names in the list.
        m_staEnemyEntityList.AddRange(
            m_enemyNameList.Select((name, place) => CreateEntity(name, CampType.E_ENEMY, place))
        );
        m_playerEntity = CreateEntity(m_staLocalCharacter.m_modelName, CampType.E_PLAYER, 1);
        CallLater(ChangeToIdleState, 0.015f);
    }

    protected override void OnDestroy() => EndReview();

    /// <summary>
    /// Quitting runs this twice, from QuitReview and again from OnDestroy. Each step sets a fixed
    /// state, so the second run ends in the same result.
    /// </summary>
    private static void EndReview()
    {
        m_staEnemyEntityList.Clear();
        m_staLocalCharacter = null;
        s_moves.Clear();
        Joystick.SharedInstance?.SetActive(true);
        JxBattleDataMgr.SharedInstance.m_isInSkillReview = false;
    }

    private static IEnumerator PlayOnce(JxCharacterEntity unit, string clip)
    {
        unit.PlayAnimation(clip, 0, loop: false);
        yield return Wait.While(() => unit.AnimationIsPlaying(clip));
        // Only the animation goes back to idle here; the state machine is not touched.
        unit.PlayAnimation(JxAvatarMgr.Idle, 0, loop: true);
    }

    private static IEnumerator Strike()
    {
        yield return Wait.Seconds(HitDelay);
        foreach (var opponent in m_staEnemyEntityList)
            opponent.GetStateMachine().ChangeState(new JxCharacterEntity_BeHittedState());
    }

    private void Perform(State<JxCharacterEntity> state, string clip, JxSkillInfo? move = null)
    {
        // An attack asked for while the creature is busy is dropped, not queued.
        if (m_playerEntity is not { m_battleState: JxEntityBattleState.E_IDLE } unit)
            return;
        // A hit or description still waiting from the last attack would otherwise fall into this
        // one.
        StopAllRoutines();
        m_skillDescPanel.Hide();
        unit.GetStateMachine().ChangeState(state);
        StartRoutine(PlayOnce(unit, clip));
        // The pattern excludes only a skill whose power is 0 or less, which plays its clip without
        // a hit. A null move does not match it, so normal and critical attacks strike too.
        if (move is not { m_skillPower: <= 0 })
            StartRoutine(Strike);
        if (move is not null)
            StartRoutine(DelayToShowSkillDesc(move));
    }

    private IEnumerator DelayToShowSkillDesc(JxSkillInfo move)
    {
        // At 0.3 seconds the text comes up just before the hit at 0.35.
        yield return Wait.Seconds(DescriptionDelay);
        // A move without a row in the skill data leaves the panel hidden.
        if (JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(move.m_id) is { } row)
            m_skillDescPanel.Show(
                row,
                1,
                m_skillDescPanel.Object.Parent!,
                $"skill_class_{move.m_classType}",
                isCombineSkill: false
            );
    }
}
