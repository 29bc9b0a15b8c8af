/*
 * Describes one area on a card next to the marker that asked for it. OnCreate publishes the card
 * as Instance and hides it; Show then fills, places and reveals it. The area id that Show keeps is
 * what the button later travels to.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>A card beside a marker that describes an area and offers the journey there.</summary>
public sealed class JxTransmitTips : Component
{
    private const float OffsetToTheLeft = -230f;
    private const float OffsetToTheRight = 280f;

    [Bound]
    private Sprite areaIcon = null!;

    [Bound]
    private Label areaName = null!;

    [Bound]
    private Label areaDes = null!;

    [Bound]
    private SceneObject transmitBtn = null!;

    private int m_CurrentAreaId;

    public static JxTransmitTips? Instance
    {
        get => field.OrNull();
        private set;
    }

    public void Show(int areaId, SceneObject pos)
    {
        // An unknown area changes nothing, so a card already on show stays with its earlier area.
        if (JxSceneDataMgr.SharedInstance.GetAreaInfo(areaId) is not { } area)
            return;
        m_CurrentAreaId = areaId;
        (areaIcon.SpriteName, areaName.Text, areaDes.Text) = (area.m_areaIcon, area.m_areaName, area.m_areaDescription);
        // The card goes towards the middle: a marker at X 100 under the root gets it at 100 - 230
        // = -130, one at -100 at 180. The side is judged in the root's space, but the offset is
        // added to the marker's local position, so the card must share the marker's parent space.
        var offset = pos.Root.InverseTransformPoint(pos.Position).X switch
        {
            > 0 => OffsetToTheLeft,
            < 0 => OffsetToTheRight,
            _ => 0,
        };
        Object.LocalPosition = pos.LocalPosition + Vector3.Right * offset;
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);

    protected override void OnCreate()
    {
        Instance = this;
        transmitBtn.OnClick(BtnOnClickHandler);
        Hide();
    }

    private void BtnOnClickHandler()
    {
        if (m_CurrentAreaId == JxSceneDataMgr.currentSceneId)
            JxPopupWindow.ShowText("UNABLE_TRANSMIT_TIPS");
        else
            JxSceneDataMgr.TransmitToTargetForSceneId(m_CurrentAreaId);
    }
}
