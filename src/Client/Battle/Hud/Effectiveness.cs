namespace Fernreach.Client.Battle.Hud;

/// <summary>How well a move works on an opponent, and the marks that tell the player so.</summary>
public readonly record struct Effectiveness(float Factor)
{
    public static readonly Effectiveness Ordinary = new(1);
    private static readonly Color StrongInk = new(1, 1, 0.85f);

    /// <summary>The opponent that the marks are about.</summary>
    public static JxCharacterEntity? Opponent =>
        JxBattleDataMgr.SharedInstance.GetCharacterListByCamp(CampType.E_ENEMY).FirstOrDefault();

    /// <summary>Null while several opponents stand there, because what holds for one may be untrue of the next.</summary>
    public static JxCharacterEntity? SoleOpponent =>
        JxBattleDataMgr.SharedInstance is var store && store.GetFightingEnemyList(store.m_SelfBattleIndex) is [var only]
            ? only
            : null;

    /// <summary>Names both the mark's text and its sprite.</summary>
    public string Key =>
        Factor switch
        {
            0 => "STAB_TIP_04",
            1 => "STAB_TIP_02",
            < 1 => "STAB_TIP_03",
            _ => "STAB_TIP_01",
        };

    /// <param name="user">Null judges by the types alone.</param>
    public static Effectiveness Of(JxSkillInfo move, JxCharacterEntity? target, JxCharacterEntity? user = null)
    {
        var element = OfElement(move, target, user);
        if (!move.IsStatus && !move.IsFixed)
            return element;
        // No element makes it better or worse: it works, or it does not.
        var isShrugged = move.IsStatus && target is not null && IsShrugged(move, target);
        return isShrugged || element.Factor == 0 ? new(0) : Ordinary;
    }

    /// <summary>A status takes hold or does not, whatever the elements are worth in a blow.</summary>
    private static bool IsShrugged(JxSkillInfo move, JxCharacterEntity target) =>
        target.SkillNoEffectByType(move)
        || (
            move.CarriedStatuses.ToList() is [_, ..] carried
            && carried.TrueForAll(status => target.TypeImmuneBuffer(status.Type))
        );

    private static Effectiveness OfElement(JxSkillInfo move, JxCharacterEntity? target, JxCharacterEntity? user) =>
        target is null || !JxSkillInfo.IsNeedToCalcStab(move) ? Ordinary
        : JxCharacterEntity.IsBarredByBoss(move.Id, target.m_eCamp) ? new(0)
        : new(
            JxRBElementCntx.GetElementFactor(
                move.Element,
                target.GetElement1(),
                target.GetElement2(),
                target,
                user,
                user is null ? null : move
            )
        );

    /// <summary>A unit is as good as its best move. One with nothing that works is marked as weak, not as having no effect.</summary>
    public static Effectiveness OfUnit(JxCharacterEntity unit, JxCharacterEntity? target) =>
        Judge(unit, target, factors => factors.Append(0).Max());

    /// <summary>Whether a unit has attacks, but none that would do anything.</summary>
    public static bool IsHelpless(JxCharacterEntity unit, JxCharacterEntity target) =>
        unit.m_activeSkillInfoList.FindAll(move => !move.IsStatus) is [_, ..] attacks
        && attacks.TrueForAll(move => Of(move, target).Factor == 0);

    /// <summary>What the team's list warns of: a unit without a strong move is marked as weak as soon as one of its moves is.</summary>
    public static Effectiveness AtWorst(JxCharacterEntity unit, JxCharacterEntity? target) =>
        Judge(unit, target, factors => factors.Append(1).Max() is > 1 and var best ? best : factors.Append(1).Min());

    private static Effectiveness Judge(
        JxCharacterEntity unit,
        JxCharacterEntity? target,
        Func<List<float>, float> choose
    )
    {
        if (target is null || unit.IsDead())
            return Ordinary;
        float factor = choose([
            .. unit.m_activeSkillInfoList.Where(JxSkillInfo.IsNeedToCalcStab).Select(move => Of(move, target).Factor),
        ]);
        return new(factor < 1 ? 0.5f : factor);
    }

    public void Show(Sprite arrow, SceneObject? noEffectFlag = null)
    {
        arrow.Enabled = Factor is not (0 or 1);
        arrow.SpriteName = Factor < 1 ? "arrow_down" : "arrow_up";
        noEffectFlag?.SetActive(Factor == 0);
    }

    public void Show(Label label) =>
        (label.Text, label.Color, label.Gradient) = (
            JxLocalization.Get(Key),
            Factor > 1 ? StrongInk : Color.White,
            Factor > 1
        );
}
