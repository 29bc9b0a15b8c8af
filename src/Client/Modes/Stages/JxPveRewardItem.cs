/*
 * Works out whether a star chest is claimed, ready or short of stars, and draws it. StarChest
 * computes its state on each read, while JxPveRewardItem draws it once in Create and must be
 * created again to show a change. Both a click and the broadcast of its step pass the chest to the
 * claim panel.
 */
namespace Fernreach.Client.Modes.Stages;

public enum RECEIVEEDTY
{
    /// <summary>Claimed.</summary>
    E_GET,

    /// <summary>Ready to be claimed.</summary>
    E_UNGET,

    /// <summary>Short of stars.</summary>
    E_UNLOCK,
}

/// <summary>One of a chapter's chests, numbered from 1.</summary>
public sealed record StarChest(JxLocalRBAreaInfo Area, JxLocalRBAreaRewardInfo.Reward Reward, int Step)
{
    /// <summary>
    /// With 12 stars needed and 9 won this is 3; zero or less means the chest is within reach.
    /// </summary>
    public int StarsMissing => Reward.m_needStars - StoryChapters.StarsOf(Area);

    /// <summary>
    /// Steps count from 1 but the claim records from 0, so step 1 looks up index 0. A claimed chest
    /// stays claimed whatever the stars say.
    /// </summary>
    public RECEIVEEDTY State =>
        JxInstanceDataMgr.SharedInstance.IsRewardReceiveed(Area.m_id, Step - 1) ? RECEIVEEDTY.E_GET
        : StarsMissing > 0 ? RECEIVEEDTY.E_UNLOCK
        : RECEIVEEDTY.E_UNGET;
}

/// <summary>A chest on the star bar.</summary>
public sealed class JxPveRewardItem : Component
{
    [Bound]
    private Sprite m_boxSprite = null!;

    [Bound]
    private Label m_needStarNum = null!;

    [Bound]
    private SceneObject m_glow = null!;

    private JxGetRewardPanel m_getRewardPanel = null!;
    private StarChest _chest = null!;

    public void Create(StarChest chest, JxGetRewardPanel claimPanel)
    {
        (_chest, m_getRewardPanel) = (chest, claimPanel);
        bool received = chest.State == RECEIVEEDTY.E_GET;
        // The first icon is the same for each step and state, which is why greying marks a
        // received chest in that case only.
        m_boxSprite.SpriteName = JxAppManager.IsApCheck()
            ? "RB2_Icon_Box"
            : $"{(received ? "open_" : "close_")}{chest.Step}";
        m_boxSprite.Grey = JxAppManager.IsApCheck() && received;
        m_needStarNum.Text = $"{chest.Reward.m_needStars}";
        m_glow.IsActive = chest.State == RECEIVEEDTY.E_UNGET;
    }

    public void OpenGetRewardPanel() => m_getRewardPanel.Create(_chest);

    protected override void OnEnable() => this.WhileEnabled.Add<int>(JxMacro.E_GET_STAR_REWARD, step =>
        {
            if (step == _chest.Step)
                OpenGetRewardPanel();
        });
}
