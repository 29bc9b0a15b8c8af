/*
 * Puts a check point's marker on a map and turns a click on it into a journey. Create builds the
 * prefab and hands it to Init, which keeps the JxTransmitInfo that the click handler and both
 * jumps read later. A click ends in a tip, in a question that carries the jump as its callback, or
 * in the jump itself. The jump either moves the player within the loaded scene or sends a transmit
 * message for another one.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>A check point's marker on a map, which takes the player there.</summary>
public sealed class JxTransmitPoint : Component
{
    private const float BobSeconds = 1f;
    private const float BobHeight = 10f;

    [Bound]
    private Sprite m_pointSprite = null!;

    [Bound]
    private Label m_pointNameLabel = null!;

    [Bound]
    private Sprite m_spriteBg = null!;

    [Bound]
    private SceneObject m_gulidWarShow = null!;

    [Bound]
    private Label m_gulidWarName = null!;

    [Bound]
    private Sprite m_gulidWarIcon = null!;

    /// <summary>
    /// Set by Init alone, so a marker must be initialised before it can be clicked or asked for its
    /// id.
    /// </summary>
    private JxTransmitInfo m_transmitInfo = null!;

    public Label Name => m_pointNameLabel;

    /// <summary>
    /// Returns null without a record or when the prefab can't be made. An index of 3 names the
    /// marker TransmitPoint_03.
    /// </summary>
    public static JxTransmitPoint? Create(JxTransmitInfo? transmitInfo, SceneObject parent, int index)
    {
        if (transmitInfo == null || MapObjects.Create("Prefabs/Map/TransmitPoint", parent) is not { } marker)
            return null;
        (marker.Name, marker.LocalPosition) = ($"TransmitPoint_{index:d2}", transmitInfo.GetCreatePoint());
        var point = marker.Require<JxTransmitPoint>();
        point.Init(transmitInfo);
        return point;
    }

    [Unused]
    public static JxTransmitPoint? CreateWorld(JxTransmitInfo? transmitInfo, SceneObject parent, int index)
    {
        var point = Create(transmitInfo, parent, index);
        point?.m_gulidWarShow.SetActive(true);
        return point;
    }

    /// <summary>
    /// The open state comes from the record, which took it when it was made. A check point unlocked
    /// later keeps its grey marker until Init gets a new record.
    /// </summary>
    public void Init(JxTransmitInfo transmitInfo)
    {
        m_transmitInfo = transmitInfo;
        Object.OnClick(OnClickItem);
        var isHere = transmitInfo.GetAreaId() == JxSceneDataMgr.currentSceneId;
        m_pointNameLabel.Text = transmitInfo.GetCheckPointName();
        m_spriteBg.Grey = !transmitInfo.isOpen;
        // Locked wins over here: a locked check point in the current scene shows map_05 and
        // doesn't bob.
        m_pointSprite.SpriteName =
            !transmitInfo.isOpen ? "map_05"
            : isHere ? "map_08"
            : "map_04";
        if (transmitInfo.isOpen && isHere)
            m_pointSprite
                .Object.Add<PositionTween>(bob =>
                    (bob.From, bob.To, bob.Duration, bob.Repeat) = (
                        Vector3.Zero,
                        Vector3.Up * BobHeight,
                        BobSeconds,
                        TweenRepeat.PingPong
                    )
                )
                .PlayForward();
    }

    [Unused]
    public void SetGulidWarName(string gulidName, string gulidIconName) =>
        (m_gulidWarName.Text, m_gulidWarIcon.SpriteName) = (gulidName, gulidIconName);

    /// <summary>
    /// Gives the scene's id, so two check points in one scene return the same number.
    /// </summary>
    [Unused]
    public int GetPointId() => m_transmitInfo.GetAreaId();

    private void OnClickItem()
    {
        var (store, player) = (JxSceneDataMgr.SharedInstance, JxMainPlayerController.SharedInstance);
        // Without a scene manager this is false, and the click is treated as a journey to another
        // map.
        var isInThisMap = JxSceneMgr.Instance?.CheckContainCheckPoint(m_transmitInfo.GetCheckPointId()) == true;
        Callback jump = isInThisMap ? TransmitCurrentArea : TransmitWorld;
        // The first match wins, so a locked point shows its unlock condition even to team members.
        // A captain meets TEAM_TIP1 only when leaving this map. With no player controller both
        // team tests fail and the click goes on to the question or the jump.
        if (!m_transmitInfo.isOpen)
            JxSceneDataMgr.ShowLockConditionTips(m_transmitInfo.GetAreaInfo());
        else if (player is { Captain: true } && !isInThisMap)
            JxPopupWindow.ShowText("TEAM_TIP1");
        else if (player?.IsTeamMember() == true)
            JxPopupWindow.ShowText("TEAM_TIP2");
        else if (store.IsShowTransmitTips)
            store.AskBeforeTransmit(m_transmitInfo.GetAreaInfo(), jump, null);
        else
            jump();
    }

    /// <summary>
    /// MayGo is asked here and not on the click, as the player may have taken a while to answer the
    /// question.
    /// </summary>
    private void TransmitCurrentArea()
    {
        if (JxMainPlayerController.MayGo())
            JxWorldMapWindow.CloseIf(JxSceneMgr.Instance?.PlayerResetPos(m_transmitInfo.GetCheckPointId()));
    }

    /// <summary>
    /// Sends the arrival point, which is a different position from the one that places the marker
    /// on the map.
    /// </summary>
    private void TransmitWorld() =>
        JxSceneDataMgr.SendTransmitMessage(
            m_transmitInfo.GetAreaId(),
            m_transmitInfo.GetTransmitPoint(),
            m_transmitInfo.GetCheckPointId(),
            m_transmitInfo.GetisWater()
        );
}
