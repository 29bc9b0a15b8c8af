/*
 * Turns a species' list of way numbers into clickable entries in a grid. F_SetGetInfo remembers
 * the species and makes one entry for each known number by copying m_FB; a click on the field
 * entry later reads that species again to walk the player to its grass. Entries add up in m_AllFB
 * until F_Close destroys them, so F_Close belongs between two fillings.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>The handbook's list of the ways to obtain a species, each of which leads the player there.</summary>
public class JxUIGetFromFrame(SceneObject trans)
{
    /// <summary>The frame's own children; one more is something that its panel added for the species.</summary>
    private const int OwnChildren = 5;

    private readonly SceneObject m_FB = trans.Child("FB");
    private readonly Grid m_Grid = trans.Child<Grid>("ScrollView/Warp");
    private readonly Label m_nameLabel = trans.Child<Label>("Name");
    private readonly List<SceneObject> m_AllFB = [];
    private JxLocalCharacterInfo? m_currCharacterInfo;

    /// <summary>
    /// The values are matched against numbers that arrive as text, so they cannot be renumbered
    /// freely; a number with no member here gets no entry.
    /// </summary>
    private enum Way
    {
        Evolution = 0,
        Field = 1,
        Hatching = 5,
    }

    /// <summary>Adds an entry for each number, and says whether there was also something that is no number.</summary>
    public bool F_SetGetInfo(string[] getArray, JxLocalCharacterInfo currCharacterInfo)
    {
        m_currCharacterInfo = currCharacterInfo;
        m_nameLabel.Object.SetActive(false);
        bool hasWords = false;
        foreach (string part in getArray)
        {
            // The cast drops any fraction: "5" gives Hatching, and "1.9" counts as 1, Field.
            if (double.TryParse(part, System.Globalization.CultureInfo.InvariantCulture, out double number))
                CreateGetPlane((Way)(int)number);
            else
                hasWords = true;
        }
        m_Grid.Arrange();
        return hasWords;
    }

    public void F_Close()
    {
        JxUtils.DestroyGoList(m_AllFB);
        m_AllFB.Clear();
        // With six children the one at index 5 is the extra; with five there is nothing to remove.
        if (trans.ChildCount > OwnChildren)
            trans.Children[OwnChildren].Destroy();
    }

    private static void OpenEvolution() => JxPopupWindow.ShowText("PLEASE_EVOLUTION");

    private void OpenField()
    {
        if (JxBranchMapDataMgr.Instance.WhyAbsent(m_currCharacterInfo!) is { } reason)
        {
            JxPopupWindow.ShowPopupWindow(reason);
            return;
        }
        int grassId = m_currCharacterInfo!.m_belongGrassId;
        if (HurtTeam.Stops(grassId))
            return;
        // The handbook closes before the walk is tried, the other windows only once a path is
        // found; a missing controller counts as no path.
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WinDOW_JxHandBookSecondary);
        if (JxMainPlayerController.SharedInstance?.PathFindingToGrassArea(grassId) != true)
            return;
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL);
        WildCreature.TellIfHidden(m_currCharacterInfo, grassId);
    }

    private void CreateGetPlane(Way type)
    {
        (string Key, Action Open)? way = type switch
        {
            Way.Evolution => ("GetWay2", OpenEvolution),
            Way.Field => ("GetWay1", OpenField),
            Way.Hatching => ("GetWay3", JxCityMainUICtrl.OpenBreeding),
            _ => null,
        };
        if (way is not var (key, open))
            return;
        var entry = m_FB.ShowCopy(m_Grid.Object);
        entry.Child<Label>("Label").Key = key;
        entry.Child<Picture>("Bg").Texture = JxFileUtils.CreateTextureFromFile(key, false);
        entry.OnClick(open);
        m_AllFB.Add(entry);
    }
}
