namespace Fernreach.Client.Util.Helpers;

/// <summary>Finds parts of a window by path and fills them; what is not there is passed over.</summary>
public static class Helper
{
    public static SceneObject? GetTransform(SceneObject? varParent, string? varPath) =>
        string.IsNullOrEmpty(varPath) ? null : varParent.OrNull()?.Find(varPath);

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

    public static void SetActiveState(SceneObject? target, bool isActive) => JxUtils.ActiveGameObject(target, isActive);

    public static void SetActiveState(SceneObject? varParent, string varPath, bool isActive) =>
        SetActiveState(GetTransform(varParent, varPath), isActive);

    public static void ChangeSpriteColor(Sprite? sprite, bool isGrey) =>
        sprite?.Color = isGrey ? Color.Black : Color.White;

    public static void ChangeSpriteColor(SceneObject? varParent, string varPath, bool isGrey) =>
        ChangeSpriteColor(GetComponent<Sprite>(varParent, varPath), isGrey);

    public static void SetParent(SceneObject? child, SceneObject? parent) => child.OrNull()?.AttachTo(parent);

    /// <summary>Shows another sprite, at its own size.</summary>
    public static void SetSpriteName(Sprite? sprite, string spriteName)
    {
        sprite?.SpriteName = spriteName;
        sprite?.SetNativeSize();
    }

    public static void SetSpriteName(SceneObject? varParent, string varPath, string spriteName) =>
        SetSpriteName(GetComponent<Sprite>(varParent, varPath), spriteName);

    public static void SetUITextureName(SceneObject? varParent, string varPath, string textureName) =>
        GetComponent<Picture>(varParent, varPath)?.Texture = JxFileUtils.CreateTextureFromFile(textureName, false);
}
