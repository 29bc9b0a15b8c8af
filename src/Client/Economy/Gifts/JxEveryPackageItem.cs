/*
 * Shows one daily pack with its rewards and a claim button. Show fills the whole row, and
 * SetGetBtnState sets button and text together, which the window also calls alone after a claim.
 * The text for an unearned pack comes from the data of the open JxEveryPackageWindow, which must
 * hold the new packs before Show is called.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>The row of one daily pack.</summary>
public class JxEveryPackageItem : Component
{
    [Bound]
    public Label m_dayLabel = null!;

    [Bound]
    public Grid m_rewardNode = null!;

    [Bound]
    public Button m_GetBtn = null!;

    [Bound]
    public Label m_getLabel = null!;

    public int m_dayIndex;
    private GetBtnInfo m_getBtnInfo;

    /// <summary>
    /// The collectState of a pack is cast to these, so the values 0, 1 and 2 must keep their order.
    /// </summary>
    public enum GetBtnInfo
    {
        E_UNGET,
        E_GET,
        E_GETED,
    }

    /// <param name="handbook">The pack's place, from 0.</param>
    public void Show(DdPackInfo info, int handbook)
    {
        m_dayIndex = handbook;
        m_dayLabel.Text = Localization.Format("HAD_RECHAGE", handbook + 1);
        m_rewardNode.ShowRewards(info.award);
        m_GetBtn.OnClick(GetBtnListen);
        SetGetBtnState((GetBtnInfo)info.collectState);
    }

    public void SetGetBtnState(GetBtnInfo info)
    {
        (m_getBtnInfo, m_GetBtn.Interactable) = (info, info == GetBtnInfo.E_GET);
        m_getLabel.Text = info switch
        {
            GetBtnInfo.E_GET => Localization.Get("RECEIVE_REWARD"),
            GetBtnInfo.E_UNGET => WhatIsMissing(),
            _ => Localization.Get("HAD_RECEIVED"),
        };
    }

    private string WhatIsMissing()
    {
        // rechargeCount is also the place of the next pack to earn: at 2, only row 2, the third,
        // tells what is missing, and the other unearned rows show NO_RECEIVE.
        if (JxEveryPackageWindow.GetInstance()?.v_Data is not { } packs || packs.rechargeCount != m_dayIndex)
            return Localization.Get("NO_RECEIVE");
        // With 600 needed and 200 paid, 400 is missing; from 600 on, the row says to wait for
        // tomorrow.
        int missing = packs.minAmount - packs.tdRechargeNum;
        return missing > 0
            ? Localization.Format("DISTANCE_COLLECTION", JxStringUtils.GetRealCurrencyVal(missing))
            : Localization.Get("WAITING_TOMORROW");
    }

    private void GetBtnListen()
    {
        if (m_getBtnInfo == GetBtnInfo.E_GET)
            JxEveryPackageWindow.Claim(m_dayIndex);
    }
}
