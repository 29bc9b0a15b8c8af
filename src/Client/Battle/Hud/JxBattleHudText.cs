namespace Fernreach.Client.Battle.Hud;

/// <summary>The numbers and words that float over a unit.</summary>
public partial class JxBattleHudText : Component
{
    public void SetFontSize(int numberFontSize, int otherFontSize, float upValue, int gridWitdh) => Pending.Feature();

    public void ShowCurText(object obj, float stayDuration, BattleFontType type) => Pending.Feature();
}
