namespace Fernreach.Client.World.City;

/// <summary>The row of the most used functions at the bottom right, and the fold button that the others stand behind.</summary>
public sealed class JxCityRightbtnControl
{
    private const string FoldSprite = "show_btn_bg";
    private const float Pitch = 78;

    /// <summary>The other functions are folded away.</summary>
    public bool v_foldBtnIsOn = true;

    private readonly SceneObject m_Self,
        m_foldBtn,
        m_taskbutton,
        m_mountBtn;
    private readonly Sprite m_foldBtnBgSprite;
    private readonly List<SceneObject> _buttons = [];
    private readonly ButtonDrawer _others;
    private readonly JxCityRewardBtn m_cityLoginRewardBtnCS;

    public JxCityRightbtnControl(SceneObject root)
    {
        m_Self = root;
        AddButton("UIGrid/C_FetterButton", () => IfOpen(SystemType.E_FETTER_NEW, () => JxFetterWin.CreateWin()));
        AddButton("B_NpcButton", () => JxUISystem.Instance.ShowUI("JxEnterWinPVE"));
        m_mountBtn = AddButton("UIGrid/3_CorpsButton", () => JxDrillPlayPanel.CreateWindow(default));
        AddButton("UIGrid/A_ShopButton", () =>
            IfOpen(SystemType.E_RBSHOP, () => JxRiskerShopWindow.CreateRealPvpShop())
        );
        m_taskbutton = AddButton("UIGrid/1_TaskButton", () =>
            JxTaskController.GetInstance().Open(TaskWindowOpenType.CURRENT)
        );
        AddButton("UIGrid/C_UnionButton", OpenGuild);
        AddButton("UIGrid/4_ArenaButton", OpenArena);
        AddButton("UIGrid/5_FightButton", () => JxAllPlayPanel.Create(AllPlayEnum.PVE));
        AddButton("UIGrid/6_StudyBtn", OnClickOpenStudy);
        AddButton("F_BackpackButton", OpenBackpack);
        AddButton("UIGrid/G_EggButton", () => JxUISystem.Instance.ShowUI("JxLightTemple"));
        AddButton("Z_SpriteButton", () => JxCharacterWindow.Create());
        m_foldBtn = root.Child("FoldBtn");
        _others = root.Child<ButtonDrawer>("Others");
        _others.Turned = OnTurned;
        m_foldBtnBgSprite = m_foldBtn.Child<Sprite>("Sprite");
        m_foldBtn.OnClick(FoldBtnOnClick);
        m_cityLoginRewardBtnCS = JxCityRewardBtn.Create(root.Parent!.Parent!.Child("Anchor-Top/Rechargebtns"));
        PointFoldSprite(expanded: false);
        LineUp();
    }

    private bool IsExpanded => m_foldBtnBgSprite.Object.LocalScale.X < 0;

    public SceneObject GetFoldSelf() => m_Self;

    public SceneObject GetTaskObj() => m_taskbutton;

    public SceneObject GetRuleMountBtn() => m_mountBtn;

    public void SetFoldBtn(bool show) => m_foldBtn.SetActive(show);

    /// <summary>Shows the functions that have opened, and closes the gaps that the others leave in the row.</summary>
    public void LineUp()
    {
        int place = 0;
        for (int i = _buttons.Count - 1; i >= 0; i--)
        {
            // The rule is asked and not the button, which hides only after the screen has been made.
            var rule = _buttons[i].Get<AwaitsFunction>();
            rule?.ShowIfDue();
            if (rule is not { IsOpen: false } && _buttons[i].Get<InDrawer>() is null)
                _buttons[i].LocalPosition = new(-Pitch * ++place, 0, 0);
        }
    }

    public void FoldBtnOnClick()
    {
        v_foldBtnIsOn = !v_foldBtnIsOn;
        if (v_foldBtnIsOn)
        {
            HideCityFoldBtn();
            return;
        }
        ShowFoldBtnList();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_COMMON_MENU_OPEN);
    }

    public void HideCityFoldBtn()
    {
        if (!IsExpanded)
            return;
        HideFoldBtnList();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_COMMON_MENU_CLOSE);
        JxCityLastChat.SetChatWindowHide(true);
    }

    public void ShowFoldBtnList()
    {
        if (CanTurn(expanded: true))
            _others.Open();
    }

    public void HideFoldBtnList()
    {
        if (CanTurn(expanded: false))
            _others.Close();
    }

    public void SetTaskRed(bool show) => m_taskbutton.Child("RedPoint").SetActive(show);

    /// <summary>Has all dots look at once whether they hold.</summary>
    public void RedPointRemind() => StoreChanges.Note();

    /// <param name="show">Lights the dot whatever the buttons show.</param>
    public void SetFoldBtnRedPoint(bool show) => _others.ShowDot(show);

    private static bool IsIn(AreaType type) => JxSceneDataMgr.SharedInstance.IsCurAreaType(type);

    private static void IfOpen(SystemType function, Action open)
    {
        if (JxFunctionOpen.GetInstance().IsCheckFunctionOpen(function, isPopupTips: true))
            open();
    }

    private static void OnClickOpenStudy() => JxUISystem.Instance.ShowUI("JxResearch");

    private static void OpenArena()
    {
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            JxAllPlayPanel.Create(AllPlayEnum.PVP);
    }

    private static void OpenGuild()
    {
        int level = JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_GUILD);
        if (JxPlayer.sharedInstance.GetLv() >= level)
            JxUISystem.Instance.ShowUI("JxGuild");
        else
            JxPopupWindow.ShowText("GUILD_NOT_OPEN", level);
    }

    private static void OpenBackpack()
    {
        if (JxItemDataMgr.SharedInstance.IsBackPackHaveItem())
            JxBackpackWindow.Create();
        else
            JxPopupWindow.ShowText("BACKPACK_NO_ITEM");
    }

    private SceneObject AddButton(string path, Action open)
    {
        var button = m_Self.Child("FoldButtons/" + path);
        button.OnClick(open);
        _buttons.Add(button);
        return button;
    }

    /// <returns>False where the buttons do not move: in a dungeon the toggle switches the team's view instead.</returns>
    private bool CanTurn(bool expanded)
    {
        if (!IsIn(AreaType.SceneType_Duplicate))
            return !IsIn(AreaType.SceneType_Question);
        m_foldBtnBgSprite.SpriteName = expanded ? "dup_chat" : "dup_change";
        Messenger.Broadcast(JxMacro.E_DUP_FORMAT, expanded);
        return false;
    }

    private void OnTurned(bool expanded)
    {
        v_foldBtnIsOn = !expanded;
        PointFoldSprite(expanded);
        m_cityLoginRewardBtnCS.F_SetVisible(!expanded);
    }

    private void PointFoldSprite(bool expanded)
    {
        m_foldBtnBgSprite.SpriteName = FoldSprite;
        m_foldBtnBgSprite.Object.LocalScale = new(expanded ? -1 : 1, 1, 1);
    }
}
