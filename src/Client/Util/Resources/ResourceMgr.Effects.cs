namespace Fernreach.Client.Util.Resources;

[Unused]
public partial class ResourceMgr
{
    private const int NamedEffectCacheLimit = 50;

    /// <summary>Creates the effect named by the path's last part, and calls back before it returns.</summary>
    public static void CreateEffectPrefab(
        string effectPath,
        Callback<SceneObject?, CreateUiUserData?> callback,
        CreateUiUserData? userData
    )
    {
        var name = effectPath.Split('/', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("").ToLowerInvariant();
        callback(CreateEffect(name, name, NamedEffectCacheLimit), userData);
    }

    /// <summary>What a caller wants handed back together with the object that it asked for.</summary>
    public class CreateUiUserData
    {
        [Unused]
        public int m_index;

        [Unused]
        public SceneObject? m_parentTrans;

        [Unused]
        public Vector3 m_localPos;
        public Vector3 m_localScale = Vector3.One;

        [Unused]
        public Vector3 m_localRotation;

        [Unused]
        public Callback? m_callBack;

        [Unused]
        public int m_extIntVal;

        [Unused]
        public long m_extLongVal;

        [Unused]
        public bool m_extBoolVal;

        [Unused]
        public float m_extFloatVal;

        [Unused]
        public string? m_extStrVal;

        [Unused]
        public object? extData;
        public List<object> extDataList = [];
    }
}
