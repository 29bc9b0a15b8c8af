namespace Fernreach.Client.Social.Chat;

/// <summary>Stacks the rows of a channel in their scroll view, oldest first.</summary>
public class JxChatGrid : Component
{
    /// <summary>From one row to the next, if its text takes one line.</summary>
    private const float Pitch = 100;

    private IEnumerable<SceneObject> Rows => Object.Children.Where(row => !row.IsDoomed);

    public void Reposition()
    {
        float y = 0;
        foreach (var row in Rows.Where(row => row.IsActive))
        {
            row.LocalPosition = new(0, y, 0);
            y -= Pitch + row.Require<JxChatTextItem>().ExtraHeight;
        }
    }

    public void KeepNewest(int count) => Rows.SkipLast(count).ToList().ForEach(row => row.Destroy());

    /// <summary>Lays the rows out and scrolls to the last, once for all the rows that this frame adds.</summary>
    public void ShowNewest() => Enabled = true;

    protected override void OnLateUpdate()
    {
        Reposition();
        var view = Object.GetInParents<ScrollView>()!;
        view.Stop();
        view.SetAmount(0, 1);
        Enabled = false;
    }
}
