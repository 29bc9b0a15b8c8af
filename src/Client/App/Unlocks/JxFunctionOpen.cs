using static Fernreach.Tables.Accounts.SystemType;

namespace Fernreach.Client.App.Unlocks;

/// <summary>Whether a function is open to the player: some are opened by the game server, some by the account level.</summary>
public sealed class JxFunctionOpen
{
    /// <summary>An unlock window is showing, and tutorials wait for it.</summary>
    public static bool m_isShowFunctionOpenPanel => JxFunctionOpenWindow.Living > 0;

    private static readonly SystemType[] OpenedByLevel =
    [
        E_DAOGUANG_ID,
        E_SHINNING_EXCHANGE,
        E_FETTER,
        E_PET_COMING_ID,
        E_HUANGJIA_ID,
        E_FETTER_NEW,
    ];

    private static JxFunctionOpen? m_self;

    /// <summary>Modules whose opening waits until no window is open.</summary>
    public readonly List<int> m_recordFunctionIdList = [];

    /// <summary>Like every module flag, 0 while the shop is open.</summary>
    public int m_isOpenShop;

    private Dictionary<SystemType, int> _locks = ModuleFlags.Read(new GetModuleInfoSC());

    /// <summary>Ids of unlock rows that code names.</summary>
    public enum SystemId
    {
        AuctionRoom = GameSystem.AuctionHouse,
    }

    public static JxFunctionOpen GetInstance() => m_self ??= new();

    /// <summary>Drops the announcements of a player who signs out. The flags stay until the next login replaces them.</summary>
    [ForgetsPlayer]
    public static void Release() => m_self?.CleanRecordList();

    public static bool IsFunctionOpenActive() => m_isShowFunctionOpenPanel;

    /// <summary>A function that has neither a module flag nor a level rule is never open.</summary>
    /// <param name="isPopupTips">Tells the player the level at which a locked function opens.</param>
    public bool IsCheckFunctionOpen(SystemType type, bool isPopupTips)
    {
        var rows = JxFunctionOpenDataMgr.GetInstance();
        var level = rows.GetOpenFunctionLv((int)type);
        var open = _locks.TryGetValue(type, out var flag)
            ? flag == 0
            : OpenedByLevel.Contains(type) && JxPlayer.sharedInstance.GetLv() >= level;
        if (!open && isPopupTips)
            JxPopupWindow.ShowPopupWindow(
                Localization.Format("FUNCTION_OPEN", rows.GetOpenBuildingName((int)type), level)
            );
        return open;
    }

    public bool IsFunctionOpen(SystemType type) => IsCheckFunctionOpen(type, isPopupTips: false);

    /// <summary>The same question by the id of an unlock row.</summary>
    public bool IsSystemActive(int systemId) =>
        IsFunctionOpen((SystemType)JxFunctionOpenDataMgr.GetInstance().GetSystemType(systemId));

    /// <summary>Takes all flags from the server.</summary>
    public void GetIsOpenParam(GetModuleInfoSC instance)
    {
        _locks = ModuleFlags.Read(instance);
        m_isOpenShop = instance.shop;
    }

    public void StartFunctionOpen(OpenModuleSC instance) => OpenFunctionListen(instance.moduleId);

    /// <summary>Opens modules at once. Ids without a flag are ignored.</summary>
    public void OpenFunctionListen(List<int> moduleIdList)
    {
        foreach (var type in moduleIdList.Select(id => (SystemType)id).Where(_locks.ContainsKey))
            _locks[type] = 0;
    }

    [Unused]
    public void RecordOpenFunction(List<int> recordIdList) => m_recordFunctionIdList.AddRange(recordIdList);

    public void CleanRecordList() => m_recordFunctionIdList.Clear();

    /// <summary>Tells the server that the player has seen a function open.</summary>
    public void SendFunctionOpen(int openType) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_FUNCTION_OPEN_6703, new CompleteModuleCS { moduleId = openType });
}
