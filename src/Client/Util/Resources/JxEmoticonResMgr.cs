namespace Fernreach.Client.Util.Resources;

/// <summary>Holds the animated emoticons that are shown above players' heads: one atlas each, named "1" and up.</summary>
public class JxEmoticonResMgr
{
    public const int EmoticonCount = 30;

    private static JxEmoticonResMgr? m_slef;

    private readonly Dictionary<string, Atlas> m_AtlasDict = [];

    private JxEmoticonResMgr()
    {
        for (
            var number = 1;
            number <= EmoticonCount && BuiltInAssets.Load<Atlas>("Emoticon/Res/" + number) is { } atlas;
            number++
        )
            m_AtlasDict[$"{number}"] = atlas;
    }

    public static JxEmoticonResMgr ShareInstance => m_slef ??= new JxEmoticonResMgr();

    public Atlas? GetAtlasByResName(string name) => m_AtlasDict.GetValueOrDefault(name);
}
