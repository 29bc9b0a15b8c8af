namespace Fernreach.Client.Battle.Hud;

/// <summary>The battle's screen.</summary>
public partial class JxBattleUICtrl : Component
{
    public SceneObject m_battleResultPanel = null!;
    public Card? m_catchCardInfo;
}
