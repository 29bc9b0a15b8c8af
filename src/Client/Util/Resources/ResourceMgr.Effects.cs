namespace Fernreach.Client.Util.Resources;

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
        public int m_index;
        public SceneObject? m_parentTrans;
        public Vector3 m_localPos;
        public Vector3 m_localScale = Vector3.One;
        public Vector3 m_localRotation;
        public Callback? m_callBack;
        public int m_extIntVal;
        public long m_extLongVal;
        public bool m_extBoolVal;
        public float m_extFloatVal;
        public string? m_extStrVal;
        public object? extData;
        public List<object> extDataList = [];
    }
}
