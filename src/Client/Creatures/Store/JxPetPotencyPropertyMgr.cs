/*
 * Keeps the talents the server reports for the player and turns lists of talents into factors for
 * an attack. GetPetPotencyPbData sends the request; the reply comes back through NetWorkHandle,
 * which OnCreate subscribes and OnRemove unsubscribes. The two attack methods take their talents
 * as an argument instead of reading the kept list. Both go through Factor, which looks up each
 * talent's row for its grade in JxPetPotencyDataMgr, so those tables must be loaded for a talent
 * to count.
 */
namespace Fernreach.Client.Creatures.Store;

/// <summary>The player's potency talents, and what talents add to an attack. Only the first matching talent counts.</summary>
public class JxPetPotencyPropertyMgr : Singleton<JxPetPotencyPropertyMgr>
{
    private const int RaisesElementPower = 7;
    private const int RaisesSpeciesDamage = 8;

    private readonly List<Talent> m_globalPbDataList = [];
    private readonly BusListeners _listeners = new();

    private static JxPetPotencyDataMgr Rows => JxPetPotencyDataMgr.GetInstance();

    /// <summary>Asks the server for all talents.</summary>
    public void GetPetPotencyPbData() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PROMOTE_DATA_22003, new TalentsCS());

    /// <summary>
    /// Gives the live list, not a copy: later replies and ClearList change what the caller holds.
    /// </summary>
    public List<Talent> GetSelfTalentList() => m_globalPbDataList;

    public void ClearList() => m_globalPbDataList.Clear();

    /// <summary>Raises the attack's power by a talent for its element, and gives that power.</summary>
    public float GetAddPotencySkillPower(JxAttackCntx attackInfo, List<Talent> talentList) =>
        attackInfo.m_skillPower *= Factor(talentList, RaisesElementPower, grade =>
            grade.m_playerSkillType == (int?)attackInfo.m_attackSkillInfo?.m_elementType
        );

    /// <summary>The damage factor of a talent that is bound to the attacker's species.</summary>
    public float GetAddDamagePotency(JxAttackCntx attackInfo, List<Talent> talentList) =>
        Factor(talentList, RaisesSpeciesDamage, grade =>
            Rows.GetLocalSkillDataInfo(grade.m_playerSkillId) is { } talent
            && attackInfo.m_attackerEntity is { m_cardInfo: var attacker }
            && JxCharacterDataMgr.IsOf(attacker, talent.m_bandPetId)
        );

    /// <summary>
    /// Merges the reply into the list by talent id. A known talent keeps its object and only gets
    /// the new grade, and talents that the reply leaves out stay as they were.
    /// </summary>
    public void NetWorkHandle(RspMsgCntx msgCntx)
    {
        if (msgCntx.msgType != ProtocolId.E_PROMOTE_DATA_22003 || !msgCntx.Accept(out TalentsSC reply))
            return;
        foreach (var talent in reply.talents)
        {
            if (m_globalPbDataList.Find(held => held.skillId == talent.skillId) is { } known)
                known.grade = talent.grade;
            else
                m_globalPbDataList.Add(talent);
        }
    }

    protected override void OnCreate() => _listeners.AddReplies(NetWorkHandle);

    protected override void OnRemove() => _listeners.Clear();

    /// <summary>
    /// Gives 1 when no talent fits, so that multiplying by the result changes nothing. A talent
    /// without a row for its grade is passed over. With fitting effects of 1.2 and 1.5 in that
    /// order, the result is 1.2.
    /// </summary>
    private static float Factor(List<Talent> talents, int effectType, Func<JxLocalPlayerSkillData, bool> applies) =>
        talents
            .Select(talent => Rows.GetLocalSkillExpendInfo(talent.skillId, talent.grade))
            .FirstOrDefault(grade => grade?.m_playerSkillEffectType == effectType && applies(grade))
            ?.m_playerSkillEffect
        ?? 1;

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().ClearList();
}
