namespace Fernreach.Client.Data.Players;

/// <summary>The signed-in player's profile and wallet. Server replies fill it, and it announces its changes on the bus.</summary>
public sealed partial class JxPlayer
{
    /// <summary>The ticket from the login server that opens a game session. It outlives the record.</summary>
    public static string m_staAccountName = "";

    private static JxPlayer? m_self;

    /// <summary>The model of the player's figure.</summary>
    public string? m_avatarName;

    private readonly List<long> m_petFollowSerdIdList = [];
    private int m_id;
    private string m_name = "PlayerXX";
    private int m_lv;
    private int m_currExp;
    private string? m_portrait;
    private string m_chosenPortrait = "";
    private long m_createTime;
    private GetVipInfoSC? m_vipInfo;
    private int m_petId;
    private int m_mountPetId;
    private string m_guildName = "";

    public static JxPlayer sharedInstance => m_self ??= new JxPlayer();

    [ForgetsPlayer]
    public static void Destroy() => m_self = null;

    /// <summary>Takes who the player is. What they own arrives with the item lists.</summary>
    public void SetPlayerData(PlayerSC data)
    {
        (m_id, m_lv, m_name, m_portrait) = (data.id, data.level, data.name ?? "", m_avatarName);
        (m_createTime, m_guildName, m_chosenPortrait) = (data.createTime, data.allianceName, data.iconId ?? "");
        JxSceneDataMgr.SharedInstance.SetTransmitTipsShow();
    }

    public int GetId() => m_id;

    public string GetName() => m_name;

    public void SetName(string name) => m_name = name;

    public string GetCreateTime() => m_createTime.ToString(System.Globalization.CultureInfo.InvariantCulture);

    public string GetPortrait() =>
        JxAppManager.IsApCheck() ? JxAppManager.GetReviewPortrait()
        : m_chosenPortrait.Length > 0 ? m_chosenPortrait
        : m_portrait ?? "";

    /// <summary>A portrait that the player has picked stays, whatever the figure wears.</summary>
    public void ChoosePortrait(string portrait) => m_chosenPortrait = portrait;

    public void SetPortrait(string? portrait) => m_portrait = portrait;

    public string GetGuildName() => m_guildName;

    public void SetGuildInfo(AllianceInfo info) => m_guildName = info.allianceName ?? "";

    public int GetBadgeCount() =>
        JxBadgeHeadTitleDataMgr.GetInstance().GetBadgeDataMgr().Count(badge => badge.m_unlock);

    /// <summary>The species of the creature that follows the player, or 0.</summary>
    public int GetFollowPetId() => m_petId;

    public void SetFollowPetId(int petId) => m_petId = petId;

    public int GetMountPetId() => m_mountPetId;

    public void SetMountPetId(int petId) => m_mountPetId = petId;

    public List<long> GetPetFollowSerdId() => m_petFollowSerdIdList;

    public void SetPetFollowSerdId(List<long> ids)
    {
        long[] copy = [.. ids];
        m_petFollowSerdIdList.Clear();
        m_petFollowSerdIdList.AddRange(copy);
    }

    public int GetLv() => m_lv;

    public void SetLv(int lv) => m_lv = lv;

    public int GetCurrExp() => m_currExp;

    [Unused]
    public void AddCurrExp(int exp) => LevelUp(exp);

    /// <summary>Adds experience. What is left over at the last level is dropped.</summary>
    public void LevelUp(int exp)
    {
        var levels = JxUserDataMgr.SharedInstance.GetUserLvExpList();
        var oldLv = m_lv;
        while (m_lv >= 1 && m_lv < levels.Count)
        {
            var need = levels[m_lv - 1].m_exp - m_currExp;
            if (exp < need)
            {
                m_currExp += exp;
                break;
            }
            (exp, m_currExp, m_lv) = (exp - need, 0, m_lv + 1);
        }

        Messenger.Broadcast(JxMacro.CST_UPDATE_PLAYER_DATA);
        if (m_lv == oldLv)
            return;
        Messenger.Broadcast(JxMacro.CST_PLAYER_LEVEL_UP, m_lv);
        JxAndroidSdkMgr.SdkRoleLevelUp();
        JxStatisticsSdk.SetPlayerLv(m_lv);
    }

    [Unused]
    public GetVipInfoSC? GetVipInfo() => m_vipInfo;

    public int GetVipLv() => m_vipInfo?.vipLv ?? 0;

    public float GetVipExpPercent() => m_vipInfo?.vipRate ?? 0f;

    public void SetVipInfo(GetVipInfoSC info)
    {
        m_vipInfo = info;
        Messenger.Broadcast(JxMacro.CST_UPDATE_VIP_LV);
    }

    public void SetVipInfo(PrepaidSC instance)
    {
        var info = m_vipInfo ?? new();
        (info.vipLv, info.vipNeedCrystal, info.vipRate) = (instance.vipLv, instance.vipNeedCrystal, instance.vipRate);
        SetVipInfo(info);
    }
}
