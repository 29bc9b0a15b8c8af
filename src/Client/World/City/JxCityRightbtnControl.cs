namespace Fernreach.Client.World.City;

/// <summary>The function buttons at the bottom right: the row that the player can fold away, and a few that stay.</summary>
public sealed class JxCityRightbtnControl
{
    private const string FoldSprite = "show_btn_bg";
    private const float Pitch = 100,
        FoldedY = -200,
        FoldSpeed = 2000;
    private const float FirstSpeed = 3300,
        SpeedStep = 300,
        Acceleration = 500;

    /// <summary>How high the buttons that stay continue the line of "More", each above one of the others.</summary>
    private const float FixedY = 107.5f;

    private const int GuildAnchor = 4,
        StudyAnchor = 6;

    /// <summary>The buttons are folded away.</summary>
    public bool v_foldBtnIsOn;

    private readonly SceneObject m_Self,
        m_foldBtn,
        m_MainRedObj,
        m_taskRedPoint;
    private readonly SceneObject m_shopButton,
        m_taskbutton,
        m_guildBtn,
        m_arenaButton,
        m_pvpBtn,
        m_studyBtn,
        m_bagbutton,
        m_egeBtn,
        m_characterBtn;
    private readonly SceneObject m_fetterBtn,
        m_mountBtn,
        m_trainingBtn;
    private readonly Sprite m_foldBtnBgSprite;

    /// <summary>The buttons that fold, from the left. One that is not open yet leaves no gap.</summary>
    private readonly List<SceneObject> m_foldBtnsList;
    private readonly JxCityRewardBtn m_cityLoginRewardBtnCS;
    private List<SceneObject> _offered = [];

    public JxCityRightbtnControl(SceneObject root)
    {
        m_Self = root;
        m_shopButton = Bind("UIGrid/A_ShopButton", () =>
            IfOpen(SystemType.E_RBSHOP, () => JxRiskerShopWindow.CreateRealPvpShop())
        );
        m_taskbutton = Bind("UIGrid/1_TaskButton", () =>
            JxTaskController.GetInstance().Open(TaskWindowOpenType.CURRENT)
        );
        m_guildBtn = Bind("UIGrid/C_UnionButton", OpenGuild);
        m_arenaButton = Bind("UIGrid/4_ArenaButton", OpenArena);
        m_pvpBtn = Bind("UIGrid/5_FightButton", () => JxAllPlayPanel.Create(AllPlayEnum.PVE));
        m_studyBtn = Bind("UIGrid/6_StudyBtn", OnClickOpenStudy);
        m_bagbutton = Bind("F_BackpackButton", OpenBackpack);
        m_egeBtn = Bind("UIGrid/G_EggButton", () => JxUISystem.Instance.ShowUI("JxLightTemple"));
        m_characterBtn = Bind("Z_SpriteButton", () => JxCharacterWindow.Create());
        m_fetterBtn = Bind("UIGrid/C_FetterButton", () =>
            IfOpen(SystemType.E_FETTER_NEW, () => JxFetterWin.CreateWin())
        );
        m_mountBtn = Bind("UIGrid/3_CorpsButton", () => JxDrillPlayPanel.CreateWindow(default));
        m_trainingBtn = Bind("B_NpcButton", OpenTraining);
        m_taskRedPoint = m_taskbutton.Child("RedPoint");
        m_foldBtn = root.Child("FoldBtn");
        m_MainRedObj = m_foldBtn.Child("RedPoint");
        m_foldBtnBgSprite = m_foldBtn.Child<Sprite>("Sprite");
        m_foldBtn.OnClick(FoldBtnOnClick);
        m_foldBtnsList =
        [
            m_shopButton,
            m_taskbutton,
            m_guildBtn,
            m_arenaButton,
            m_pvpBtn,
            m_studyBtn,
            m_bagbutton,
            m_egeBtn,
            m_characterBtn,
        ];
        m_cityLoginRewardBtnCS = JxCityRewardBtn.Create(root.Parent!.Parent!.Child("Anchor-Top/Rechargebtns"));
        JxUISystem.Instance.m_PointTran[GuildAnchor] = m_guildBtn;
        JxUISystem.Instance.m_PointTran[StudyAnchor] = m_studyBtn;
        PointFoldSprite(expanded: true);
        LineUp();
    }

    private bool IsExpanded => m_foldBtnBgSprite.Object.LocalScale.X < 0;

    public SceneObject GetFoldSelf() => m_Self;

    public SceneObject GetTaskObj() => m_taskbutton;

    [Unused]
    public SceneObject GetRuleMountBtn() => m_mountBtn;

    public void SetFoldBtn(bool show) => m_foldBtn.SetActive(show);

    /// <summary>Shows the functions that have opened, and closes the gaps that the others leave.</summary>
    public void LineUp()
    {
        var offered = m_foldBtnsList.FindAll(IsOffered);
        if (!offered.SequenceEqual(_offered))
        {
            _offered = offered;
            foreach (var (index, button) in offered.Index())
                (button.LocalPosition, button.IsActive) = (
                    PlaceOf(index) + (IsExpanded ? Vector3.Zero : Vector3.Up * FoldedY),
                    IsExpanded
                );
        }
        int place = 0;
        foreach (var button in (ReadOnlySpan<SceneObject>)[m_fetterBtn, m_mountBtn, m_trainingBtn])
            if (IsOffered(button))
                button.LocalPosition = new(Pitch * (m_foldBtnsList.Count - ++place), FixedY, 0);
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
        v_foldBtnIsOn = true;
        HideFoldBtnList();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_COMMON_MENU_CLOSE);
        JxCityLastChat.SetChatWindowHide(true);
    }

    public void ShowFoldBtnList()
    {
        if (!Switch(expanded: true))
            return;
        foreach (var (index, button) in _offered.Index())
            JxMoveTowards.Create(
                button,
                FirstSpeed - SpeedStep * (m_foldBtnsList.Count - _offered.Count + index),
                Acceleration,
                PlaceOf(index)
            );
        RedPointRemind();
        Messenger.Broadcast(JxMacro.CST_UPDATE_SPRITE_BTN_RED);
    }

    public void HideFoldBtnList()
    {
        if (!Switch(expanded: false))
            return;
        // A hint may point at one of them, or be about to.
        Messenger.Broadcast(JxMacro.CST_CLEAR_CURR_WEAK_TUTORIAL);
        foreach (var button in _offered)
            JxMoveTowards.Create(button, FoldSpeed, 0, button.LocalPosition with { Y = FoldedY }, folded =>
                folded.SetActive(false)
            );
    }

    /// <summary>Brings out the row for somebody who is led to one of its buttons.</summary>
    public void Reveal(SceneObject target)
    {
        if (IsFolded(target))
            FoldBtnOnClick();
    }

    /// <param name="path">Of an object that may be one of the buttons, or a part of one.</param>
    public void Reveal(string path)
    {
        if (!IsExpanded && Scene.Find(path, includeInactive: true) is { } target)
            Reveal(target);
    }

    /// <summary>Whether a button, or a part of one, is folded away.</summary>
    public bool IsFolded(SceneObject target) => !IsExpanded && _offered.Exists(target.IsInside);

    /// <summary>Where somebody finds a button: on the screen, or under the one that unfolds it.</summary>
    public SceneObject WayTo(SceneObject button) => IsFolded(button) ? m_foldBtn : button;

    [Unused]
    public void SetTaskRed(bool show) => m_taskRedPoint.SetActive(show);

    [Unused]
    public void SetStudyButtonRedPoint(bool show) => m_studyBtn.Child("RedPoint").SetActive(show);

    [Unused]
    public void CheckEggPanelRedPoint() => m_egeBtn.Child("RedPoint").SetActive(DotTable.IsLit(Dot.FreeDraw));

    /// <summary>Has all dots look at once whether they hold.</summary>
    public void RedPointRemind() => StoreChanges.Note();

    /// <param name="show">Lights the dot whatever waits behind the buttons.</param>
    public void SetFoldBtnRedPoint(bool show) =>
        m_MainRedObj.SetActive(
            !IsExpanded && !IsIn(AreaType.SceneType_Duplicate) && (show || _offered.Exists(HasNews))
        );

    private static bool IsIn(AreaType type) => JxSceneDataMgr.SharedInstance.IsCurAreaType(type);

    private static void IfOpen(SystemType function, Action open)
    {
        if (JxFunctionOpen.GetInstance().IsCheckFunctionOpen(function, isPopupTips: true))
            open();
    }

    private static void OnClickOpenStudy() => JxUISystem.Instance.ShowUI("JxResearch");

    /// <summary>The window is named after the button, since another one says "Adventure".</summary>
    private static void OpenTraining() =>
        JxUISystem.Instance.m_JxActivityMgr.GoPveGame(Localization.Get("CITY_TRAINING"), JxActivityMgr.AdventuresStyle);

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

    /// <summary>The rule is asked and not the button, which hides only after the screen has been made.</summary>
    private static bool IsOffered(SceneObject button)
    {
        var rule = button.Get<AwaitsFunction>();
        rule?.ShowIfDue();
        return rule is not { IsOpen: false } && button.Get<AlwaysHidden>() is null;
    }

    /// <summary>A folded button's own dot does not follow what happens.</summary>
    private bool HasNews(SceneObject button) =>
        button == m_characterBtn
            ? DotTable.IsLit(Dot.Creatures)
            : button.Get<ShowsDot>() is { } dot && DotTable.IsLit(dot.Reason);

    private SceneObject Bind(string path, Action open)
    {
        var button = m_Self.Child("FoldButtons/" + path);
        button.OnClick(open);
        return button;
    }

    /// <summary>The row ends at the fold button, however many buttons it has.</summary>
    private Vector3 PlaceOf(int index) => new(Pitch * (m_foldBtnsList.Count - _offered.Count + index), 0, 0);

    /// <returns>False where the buttons do not move: in a dungeon the toggle switches the team's view instead.</returns>
    private bool Switch(bool expanded)
    {
        if (IsIn(AreaType.SceneType_Question))
            return false;
        if (IsIn(AreaType.SceneType_Duplicate))
        {
            m_foldBtnBgSprite.SpriteName = expanded ? "dup_chat" : "dup_change";
            Messenger.Broadcast(JxMacro.E_DUP_FORMAT, expanded);
            return false;
        }
        v_foldBtnIsOn = !expanded;
        PointFoldSprite(expanded);
        SetFoldBtnRedPoint(false);
        m_cityLoginRewardBtnCS.F_SetVisible(!expanded);
        return true;
    }

    private void PointFoldSprite(bool expanded)
    {
        m_foldBtnBgSprite.SpriteName = FoldSprite;
        m_foldBtnBgSprite.Object.LocalScale = new(expanded ? -1 : 1, 1, 1);
    }
}
