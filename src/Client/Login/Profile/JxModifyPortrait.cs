namespace Fernreach.Client.Login.Profile;

/// <summary>One numbered portrait in a grid to choose from.</summary>
public sealed class JxModifyPortrait : Component
{
    public int m_portraitNum;

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private SceneObject m_selectsprite = null!;

    /// <summary>Fills a grid with the portraits from 1 on. A tap moves the selection frame and reports the item.</summary>
    public static List<JxModifyPortrait> Fill(Grid grid, string template, int count, Action<JxModifyPortrait> chosen)
    {
        List<JxModifyPortrait> items = [];
        for (var index = 0; index < count; index++)
        {
            var item = ResourceMgr.CreateUiPrefab<JxModifyPortrait>(template, grid.Object);
            (item.Object.Name, item.m_portraitNum) = ($"{index}", index + 1);
            item.OnClick(() =>
            {
                items.ForEach(other => other.m_selectsprite.SetActive(other == item));
                chosen(item);
            });
            items.Add(item);
        }
        grid.ArrangeLater();
        return items;
    }

    protected override void OnStart() => m_portrait.SpriteName = $"{m_portraitNum}";
}
