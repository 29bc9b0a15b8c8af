namespace Fernreach.Client.Items.Stones;

/// <summary>The tick box of a grade, which keeps that grade in a list for as long as it is ticked.</summary>
public class DecomposeBtn : Component
{
    public void Init(JxUIDecomposePopup.enDecomposeType grade, List<JxUIDecomposePopup.enDecomposeType> chosen) =>
        this.OnClick(() =>
        {
            if (!chosen.Remove(grade))
                chosen.Add(grade);
        });
}
