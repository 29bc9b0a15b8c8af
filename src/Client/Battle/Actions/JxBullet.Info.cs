namespace Fernreach.Client.Battle.Actions;

public sealed partial class JxBullet
{
    /// <summary>One hit of one move on one target. Whether it lands, and how hard, is settled at launch.</summary>
    public sealed class Info : JxCharacterProfBulletInfo
    {
        private const float HustleAccuracy = 0.8f;
        private const float GravityAccuracy = 1.67f;
        private const int TurnedAround = 2;

        public JxCharacterEntity m_owner = null!;

        /// <summary>The copy of the move that was made for this use.</summary>
        public JxSkillInfo m_bulletSkillInfo = null!;

        /// <summary>The unit it was aimed at, which differs from the one it hits when it is turned back.</summary>
        public JxCharacterEntity m_orgTargetEntity = null!;
        public JxCharacterEntity m_targetEntity = null!;
        public Vector3 m_targetPos;

        /// <summary>Only the last projectile of an attack has one.</summary>
        public DestroyCallBack? m_destroyCallBack;

        /// <summary>The same for all projectiles of one use.</summary>
        public long m_guid;
        public bool m_isFirstOne;
        public bool m_isHit;
        public bool m_isHitVitalpart;
        public float m_finalDamage;
        public string m_tipStr = "";

        /// <summary>Set when the projectile has arrived and missed.</summary>
        public bool m_isMiss;

        public delegate void DestroyCallBack(JxBullet? bullet);

        [Unused]
        public float HitEffDelayDestroy
        {
            get => m_hitEffDelayDestroy;
            set => m_hitEffDelayDestroy = value > 0 ? value : 1;
        }

        public void SetInfo(JxCharacterProfBulletInfo profile, JxSkillInfo skill, JxCharacterEntity owner)
        {
            profile.CopyTo(this);
            m_buffInfoList.AddRange(profile.m_buffInfoList);
            m_offsetPosList.Clear();
            m_offsetPosList.AddRange(profile.m_offsetPosList);
            m_isMeeleeAtk = profile.m_isMeeleeAtk;
            m_prefabFlipType = TurnedAround;

            (m_owner, m_bulletSkillInfo, m_skillId, m_elementType) = (owner, skill, skill.m_id, skill.m_elementType);
            m_isPhysical = skill.Class == ClassType.E_PHYSICAL;
            m_skillPower = skill.Id == SkillId.TripleKick ? profile.m_skillPower : skill.m_skillPower;

            var accuracy = owner.GetHitRate();
            if (m_isPhysical && owner.Has(Characteristic.Hustle))
                accuracy *= HustleAccuracy;
            if (
                JxFieldBufferMgr.Instance.IsExistBuffer(JxFieldBufferType.JxFieldBuffer_Gravity)
                && !skill.Has(MoveMode.E_ONE_HIT_KILL)
            )
                accuracy *= GravityAccuracy;
            m_hitRate = accuracy * skill.m_hitRate;
        }

        public void SetTargetEntity(JxCharacterEntity target) => m_orgTargetEntity = m_targetEntity = target;

        public void ChangeTargetEntity(JxCharacterEntity target) => m_targetEntity = target;

        [Unused]
        public void SetDamage(JxSkillInfo skill, float baseDamage) => m_damage = baseDamage;

        public void AimAt(JxCharacterEntity target) =>
            m_targetPos = m_isHitFoot ? target.Object.LocalPosition : target.GetHitPoint();

        /// <summary>The same flight, without its move and without what was settled at launch.</summary>
        public Info Clone()
        {
            var copy = this.CopyTo(
                new Info
                {
                    m_owner = m_owner,
                    m_orgTargetEntity = m_orgTargetEntity,
                    m_targetEntity = m_targetEntity,
                    m_targetPos = m_targetPos,
                    m_destroyCallBack = m_destroyCallBack,
                }
            );
            copy.m_buffInfoList.AddRange(m_buffInfoList.Select(JxGameUtils.BufferClone));
            return copy;
        }
    }
}
