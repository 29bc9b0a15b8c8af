/*
 * Lights the dot when the character data calls for it, on enabling and on each message, and
 * broadcasts the result for the fold button under the E_TYPE_FETTER kind.
 */
namespace Fernreach.Client.World.City;

/// <summary>The dot of a button that leads to all the player's creatures.</summary>
public sealed class JxCityHeroesBtn : Component
{
    [Bound]
    public SceneObject m_redPoint = null!;

    /// <summary>
    /// Listens from creation on, not only while enabled.
    /// </summary>
    protected override void OnCreate() =>
        this.WhileAlive.Add(JxMacro.CST_CITY_UPDATE_HEROES_BTN_RED_POINT, UpdateRedPoint);

    protected override void OnEnable() => UpdateRedPoint();

    private void UpdateRedPoint()
    {
        m_redPoint.IsActive = JxCharacterDataMgr.SharedInstance.CheckIfHeroesBtnNeedShowRedPoint();
        Messenger.Broadcast(
            JxMacro.CST_UPDATE_FOLDBTN_RED_POINT,
            JxCityMainUICtrl.RedPointType.E_TYPE_FETTER,
            m_redPoint.IsActive
        );
    }
}
