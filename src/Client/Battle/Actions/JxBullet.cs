namespace Fernreach.Client.Battle.Actions;

/// <summary>A projectile: it flies to its target, hands its hit over once, and disappears.</summary>
public sealed partial class JxBullet : BaseGameEntity
{
    /// <summary>The turn waits for every projectile, so one that has lost its way strikes after this long anyway.</summary>
    private const float MaxFlightSeconds = 3;
    private const float ArrivalTolerance = 1e-10f;

    private Info m_info = new();
    private bool m_isLaunched;
    private bool m_hadHitted;

    public Info GetInfo() => m_info;

    public void SetInfo(Info info) => m_info = info;

    public JxSkillInfo GetSkillInfo() => m_info.m_bulletSkillInfo;

    public JxCharacterEntity GetOwnerEntity() => m_info.m_owner;

    public Characteristic GetOwnerEntityCharacteristic() => m_info.m_owner?.GetCharacteristicId() ?? Characteristic.MAX;

    /// <summary>Whether the move makes contact.</summary>
    public bool IsMeeleeAttack() => GetSkillInfo().Has(MoveMode.E_MEELEE_ATK);

    [Unused]
    public void SetTargetEntity(JxCharacterEntity target) => m_info.SetTargetEntity(target);

    [Unused]
    public void ChangeTargetEntity(JxCharacterEntity target) => m_info.ChangeTargetEntity(target);

    public void Hit()
    {
        BattlePace.Land(this);

        // Whatever becomes of the hit, the projectile must go, or its attack would never end.
        if (m_info.m_targetEntity != null)
            Log.Guard(() => m_info.m_targetEntity.BeHittedProc(this));
        After(m_info.m_prefabDelayDestroy, DestroyBullet);
    }

    public void DestroyBullet()
    {
        Object.Destroy();
        m_info.m_destroyCallBack?.Invoke(this);
    }

    protected override void OnEnable() => BattlePace.Launch(this);

    protected override void OnStart() => StartRoutine(Fly);

    protected override void OnDisable() => BattlePace.Land(this);

    protected override void OnTriggerEnter(Collider other)
    {
        if (m_isLaunched && other.GetInParents<JxCharacterEntity>() == m_info.m_targetEntity)
            Strike();
    }

    private IEnumerator Fly()
    {
        if (m_info is { m_speed: > 0, m_isGenAtTarget: false })
        {
            if (m_info.m_generateTime != 0)
                yield return Wait.Seconds(m_info.m_generateTime);
            m_isLaunched = true;
            if (m_info.m_isParabolaMove)
                JxParabolaMove.Create(Object, Object.LocalPosition, m_info.m_targetPos, speed: 1);
            else
                JxGameEntityUtils.MoveToPosition(Object, m_info.m_speed, m_info.m_targetPos, null);
        }

        // One that is born on its target touches it from the start.
        var deadline = Clock.Time + MaxFlightSeconds;
        while (
            !m_info.m_isGenAtTarget
            && Vector3.DistanceSquared(Object.LocalPosition, m_info.m_targetPos) >= ArrivalTolerance
            && Clock.Time < deadline
        )
            yield return null;
        Strike();
    }

    private void Strike()
    {
        if (m_hadHitted)
            return;
        m_hadHitted = true;
        After(m_info.m_isGenAtTarget ? m_info.m_hitDelay : 0, () => StartRoutine(HitInTurn));
    }

    private IEnumerator HitInTurn()
    {
        // Always from the same point of a frame, whatever noticed the arrival.
        do yield return null;
        while (!BattlePace.IsNextToLand(this));
        Hit();
    }

    private void After(float seconds, Action action)
    {
        if (seconds > 0)
            CallLater(action, seconds);
        else
            action();
    }
}
