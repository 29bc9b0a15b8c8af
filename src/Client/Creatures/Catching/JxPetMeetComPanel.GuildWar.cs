/*
 * Shows the guild war creature of a map point with a countdown, and sends the player to it on a
 * press. ShowOrHideGulidWarShow finds the creature, draws or hides the card and starts
 * GulidTimeGo. It leaves m_gulidEnemy and m_pointId behind for OnClickPetGoBtn.
 */
namespace Fernreach.Client.Creatures.Catching;

// The card of the creature that guilds fight over in the player's area.
public sealed partial class JxPetMeetComPanel
{
    private const int PointWithoutCard = 110600005;

    [Bound]
    private SceneObject m_gulidWar = null!,
        m_petPos = null!,
        m_petBtn = null!;

    [Bound]
    private Label m_petName = null!,
        m_petTime = null!;

    private Enemy m_gulidEnemy = new();
    private int m_pointId;

    private static bool IsWarOpen => JxUIDataMgr.Instance.m_gulidWarPetData.isOpen != 0;

    /// <summary>Either way the panel unfolds, at once or when the tip that hides it has gone.</summary>
    public void ShowOrHidePetCom(bool show)
    {
        if (m_isSwithState)
            m_preShow = true;
        else
            ShowOrHidePanel(true);
    }

    public void ShowOrHideGulidWarShow(bool show, int pointId)
    {
        if (pointId == PointWithoutCard)
            return;
        // The old countdown and icon go first, so that repeated calls neither run two countdowns
        // nor pile up icons.
        StopRoutine(GulidTimeGo);
        m_petPos.DestroyChildren();
        if (show)
        {
            m_pointId = pointId;
            var point = JxUIDataMgr.Instance.m_gulidWarPetData.info.Find(point => point.checkPointId == pointId);
            // If the point is unknown or has no enemy, the previous one stays; at the start that
            // is an empty Enemy.
            m_gulidEnemy = point?.enemy.FirstOrDefault() ?? m_gulidEnemy;
        }
        // The row is null when hiding, and also when the enemy has no local data. Either way the
        // card and the mark on the minimap go off.
        var row = show ? JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(m_gulidEnemy.enemyId) : null;
        m_gulidWar.SetActive(row != null);
        JxMiniMapMgr.Instance?.SetGulidWarPos(row != null);
        if (row == null)
            return;
        var icon = JxUICharacterReviewSlot.CreateByCardInfo(
            JxCharacterDataMgr.CreateAniamlTrialCardInfo(m_gulidEnemy, row),
            hideName: true,
            m_petPos
        );
        icon.Require<HitBox>().Enabled = false;
        m_petName.Text = Scenes.GetRbWorldList().Find(world => world.m_id == pointId)?.m_worldName;
        StartRoutine(GulidTimeGo);
    }

    private void OnClickPetGoBtn()
    {
        // m_pointId is 0 until a point has been shown, and hiding the card does not reset it.
        if (m_pointId != 0 && IsWarOpen)
            JxMainPlayerController.SharedInstance?.MoveToGulidWarTarget(m_gulidEnemy.enemyId);
    }

    private IEnumerator GulidTimeGo()
    {
        // Ends once less than a second is left or the war closes; the last text then stays on the
        // label.
        while (JxAppManager.m_gulidOverTime >= 1 && IsWarOpen)
        {
            m_petTime.Text = Countdown.Format(JxAppManager.m_gulidOverTime);
            yield return Wait.Seconds(1);
        }
    }
}
