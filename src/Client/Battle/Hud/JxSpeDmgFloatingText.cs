namespace Fernreach.Client.Battle.Hud;

/// <summary>A floating text that shows damage beside the share of it that a shield took.</summary>
public class JxSpeDmgFloatingText : JxFloatingText
{
    [Bound]
    public Label m_buffValueLabel = null!;

    public static void Create(
        SceneObject? parent,
        string textSprite,
        string damageText,
        string buffValText,
        Vector3 startPos,
        float flyingTime
    )
    {
        var floating = Spawn<JxSpeDmgFloatingText>("AbsorbsDamage", parent, startPos, flyingTime);
        floating.Show(textSprite, damageText);
        floating.m_buffValueLabel.Text = buffValText;
    }
}
