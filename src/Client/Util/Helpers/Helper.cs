namespace Fernreach.Client.Util.Helpers;

/// <summary>Finds parts of a window by path and fills them; what is not there is passed over.</summary>
public static partial class Helper
{
    public static SceneObject? GetTransform(SceneObject? varParent, string? varPath) =>
        string.IsNullOrEmpty(varPath) ? null : varParent.OrNull()?.Find(varPath);

    [Unused]
    public static T? GetComponent<T>(SceneObject? varTrans, string? varPath)
        where T : class => GetTransform(varTrans, varPath)?.Get<T>();

    public static Label? SetLabelText(SceneObject? varParent, string varPath, string? varContent) =>
        SetLabelText(GetTransform(varParent, varPath), varContent);

    public static Label? SetLabelText(SceneObject? target, string? varContent)
    {
        var label = target.OrNull()?.Get<Label>();
        label?.Text = varContent ?? "";
        return label;
    }

    /// <summary>Seconds as "hh:mm:ss"; the hours go on beyond a day.</summary>
    public static string GetTextBySeconds(int seconds) =>
        $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
}
