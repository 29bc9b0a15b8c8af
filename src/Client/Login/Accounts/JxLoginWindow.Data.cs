namespace Fernreach.Client.Login.Accounts;

// Loading the local tables, and forgetting the last player.
public sealed partial class JxLoginWindow
{
    private const float MemoryReleaseDelay = 0.01f;

    /// <summary>The <see cref="Mode"/> in which the tables were last read.</summary>
    private static (bool, bool) loadedMode;

    /// <summary>Review mode and the substitute models each have tables of their own.</summary>
    private static (bool IsReview, bool IsSubstitute) Mode => (JxAppManager.IsApCheck(), Config.IsFakeModel());

    /// <summary>Reads every table anew. If one cannot be read, tells the player and answers false.</summary>
    public static bool LoadAllLocalData()
    {
        try
        {
            LoadAllLocalDataProc();
            return true;
        }
        catch (Exception error) when (JxFileUtils.IsReadFailure(error))
        {
            Log.Warning($"The tables cannot be loaded: {error}");
            ReportUnreadable(error.Message);
            return false;
        }
    }

    /// <summary>Tells the player that the game cannot go on without a file. The next start unpacks the resources afresh.</summary>
    public static void ReportUnreadable(string trouble)
    {
        Preferences.Delete(JxPerferKeys.UnzippedVersion);
        JxQueryWindow.Tell(
            "TABLE_DAMAGED_TITLE",
            Localization.Format("TABLE_DAMAGED", trouble),
            Engine.Devices.App.Quit,
            "TABLE_DAMAGED_QUIT"
        );
    }

    // The order matters: later loaders read what earlier ones have loaded.
    private static void LoadAllLocalDataProc()
    {
        loadedMode = Mode;
        JxItemDataMgr.SharedInstance.LoadLocalItemsData();
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();
        JxSkillDataMgr.SharedInstance.LoadLocalData();
        JxRiskerShopDataMgr.SharedInstance.LoadRiskerShopData();
        JxTaskDataMgr.SharedInstance.LoadLocalData();
        JxVipLocalDataMgr.GetInstance().LoadLocalData();
        JxTutorialDataMgr.SharedInstance.LoadData();
        JxUserDataMgr.SharedInstance.LoadLocalData();
        JxLocalization.UpdateLanguage();
        JxSceneDataMgr.SharedInstance.LoadLocalSceneData();
        JxPersonalityDataMgr.SharedInstance.LoadLocalPersonalityData();
        JxLocalActivityDataMgr.Instance(true).LoadLoaclActivityData();
        JxUISystem.Instance.LoadXmlData();
        JxLocalDataMgr.Instance.F_Init();
        JxPropertyDataMgr.Instance.LoadLocalPropertyData();
        JxFunctionOpenDataMgr.GetInstance().LoadFunctionOpenData();
        JxAvatarMgr.SharedInstance.Init();
        SettingCharacterDataMgr.GetInstance().LoadCharacterData();
        JxMonthCardDataMgr.Instance.LoadData();
        if (!Config.IsFakeModel())
            return;
        JxCharacterDataMgr.SharedInstance.ChangeCharacterResNameToFake();
        JxSceneDataMgr.SharedInstance.ChangeCharacterResNameToFake();
        JxItemDataMgr.SharedInstance.ChangeNameToFake();
    }

    /// <summary>Reads again the tables of which a game version could bring its own; both play with the same ones.</summary>
    private static void LoadVersionData()
    {
        JxItemDataMgr.SharedInstance.ClearPbItemList();
        JxTutorialDataMgr.SharedInstance.ClearData();
        JxCharacterDataMgr.SharedInstance.LoadLocalCharacterData();
        JxSceneDataMgr.SharedInstance.LoadLocalSceneData();
        JxTutorialDataMgr.SharedInstance.LoadData();
        JxItemDataMgr.SharedInstance.LoadLocalItemsData();
        JxPersonalityDataMgr.SharedInstance.LoadLocalPersonalityData();
        JxUISystem.Instance.LoadXmlData();
    }

    private static void ReleaseAllPbData()
    {
        JxTutorialDataMgr.Clear();
        JxTutorialMgr.DestroyWindow();
        JxWeakTutorialMgr.DestroyWindow();
        JxBgDownloadMgr.Release();
        if (JxMainPlayerController.SharedInstance.OrNull() is { } mainPlayer)
        {
            mainPlayer.Object.Destroy();
            JxSceneDataMgr.ClearState();
        }
        // The opening battle comes back through this scene with the same player.
        if (JxAppManager.m_staIsFirstBattle)
            return;

        // At the start there is nothing to forget, but some stores must exist by now to hear the login's messages.
        PlayerStores.Forget();
        JxTimerMgr.StartTimer(JxTimerID.E_RELEASE_UNUSED_MEM, MemoryReleaseDelay, JxAppManager.ReleaseUnusedMem);
    }
}
