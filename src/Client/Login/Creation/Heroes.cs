namespace Fernreach.Client.Login.Creation;

/// <summary>The two heroes that a new player chooses from, and the request that creates one.</summary>
public static class Heroes
{
    public const int Female = 0;
    public const int Male = 1;

    /// <summary>Tells the player when the name will not do. Every other rule on names is the server's.</summary>
    public static bool AcceptName(string name, bool isTooLong)
    {
        if (isTooLong)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_177");
        else if (name.Length == 0)
            JxPopupWindow.ShowText("REGISTER_ERROR_5");
        return !isTooLong && name.Length > 0;
    }

    public static void Create(string name, int gender, string modelName) =>
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_CREATE_PLAYER_1002,
            new CreatePlayerCS
            {
                name = name,
                gender = gender,
                modelName = modelName,
            },
            true
        );

    /// <summary>Stands a hero, idling, on a node of the creation scene.</summary>
    internal static SceneObject? Place(string modelName, SceneObject node)
    {
        var model = JxEntityAppearence.CreateAppearence(modelName, 0, true, false)?.Object.AttachTo(node);
        JxUtils.PlayAnimation(model, JxAvatarMgr.Idle, true);
        return model;
    }
}
