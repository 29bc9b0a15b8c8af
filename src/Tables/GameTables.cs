using System.Collections.Concurrent;

namespace Fernreach.Tables;

/// <summary>
/// All tables of one data set, each read on first use: how the server and the tools see the game's rules. Safe to share
/// between threads as long as nobody changes a row.
/// </summary>
/// <param name="read">Gives the root record of a file.</param>
public sealed class GameTables(Func<TableFile, object> read)
{
    private readonly ConcurrentDictionary<TableFile, Lazy<object>> _roots = [];

    public JxLocalItemList Items => Get(TableFiles.Items);
    public JxLocalCharacterList Pets => Get(TableFiles.Pets);
    public JxLocalSkillList Skills => Get(TableFiles.Skills);
    public JxTutoriaContext Guide => Get(TableFiles.Guide);
    public JxLocalUserData UserData => Get(TableFiles.UserData);
    public JxlocalVipdataInfo Vip => Get(TableFiles.Vip);
    public JxLocalQuestCntx Tasks => Get(TableFiles.Tasks);
    public List<JxLocalQusetInfo> OldQuests => Get(TableFiles.OldQuests);
    public List<JxLocalStoryChatInfo> StoryChat => Get(TableFiles.StoryChat);
    public JxLocalSceneInfo Scene => Get(TableFiles.Scene);
    public JxPersonalityInfo Personality => Get(TableFiles.Personality);
    public JxPropertyInfo Property => Get(TableFiles.Property);
    public JxLocalActiviyInfo Activity => Get(TableFiles.Activity);
    public JxElfCenterInfo ElfCenter => Get(TableFiles.ElfCenter);
    public JxLocalChapterList Chapters => Get(TableFiles.Chapters);
    public JxLocalRoadMuseumInfo Museums => Get(TableFiles.Museums);
    public JxLocalMonthCardInfo MonthCard => Get(TableFiles.MonthCard);
    public JxLocalFairBattleAllInfo FairBattle => Get(TableFiles.FairBattle);
    public JxLocalAllHandBookInfo Handbook => Get(TableFiles.Handbook);
    public JxLocalEffortValueInfo Effort => Get(TableFiles.Effort);
    public JxSendInfo Dispatch => Get(TableFiles.Dispatch);
    public JxModelMatDataContex Materials => Get(TableFiles.Materials);
    public JxLocalDailyBossAllInfo DailyBoss => Get(TableFiles.DailyBoss);
    public JxLocalRuneSys Runes => Get(TableFiles.Runes);
    public JxAnimalTrailBuffInfo TrialBuffs => Get(TableFiles.TrialBuffs);
    public JxLocalDataMode Sky => Get(TableFiles.Sky);
    public JxLocalPetShopAllInfo PetShop => Get(TableFiles.PetShop);
    public JxCharacterProfile CommonProfile => Get(TableFiles.CommonProfile);
    public JxLocalMapInfo WorldMap => Get(TableFiles.WorldMap);

    /// <summary>The compiled tables below <paramref name="folder"/>, which holds "Xml" and "AssetBundles".</summary>
    /// <param name="readFile">Where the files do not simply lie in the folder.</param>
    public static GameTables Load(string folder, Func<string, byte[]>? readFile = null) =>
        new(file => DataScrambler.UnpackTable((readFile ?? File.ReadAllBytes)(folder + file.Path), file.NewRoot()));

    /// <summary>Tables without rows, to be filled in code.</summary>
    public static GameTables Empty() => new(file => file.NewRoot());

    /// <summary>Reads the tables in the background, one by one, as other threads have enough to do while the game starts.</summary>
    public void ReadAhead() =>
        System.Threading.Tasks.Task.Run(() =>
        {
            foreach (var file in TableFiles.All.Values)
                Root(file);
        });

    public T Get<T>(TableFile<T> file)
        where T : class, new() => (T)Root(file);

    public object Root(TableFile file) => _roots.GetOrAdd(file, _ => new(() => read(file))).Value;

    public RbLocalMap Map(int areaId) => Get(TableFiles.Map($"{areaId}"));

    public JxLocalCharacterInfo? Species(int id) => Pets.m_characterList.Find(row => row.m_id == id);

    public JxLocalEnemyInfo? Enemy(int id) => Pets.m_enemyList.Find(row => row.m_id == id);

    public JxLocalPersonality? Nature(int id) => Pets.m_personalityList.Find(row => row.m_personalityId == id);

    public JxLocalActiveSkillInfo? Move(int id) => Skills.m_activeSkillList.Find(row => row.m_id == id);

    public JxFightChatIdInfo? Emote(int id) => Personality.m_fightChatIdList.Find(row => row.m_fightchatId == id);

    public JxLocalItemInfo? Item(int id) => Items.m_itemList.Find(row => row.m_id == id);

    public JxLocalItemDrop? Drop(int id) => Items.m_dropList.Find(row => row.m_dropId == id);

    public JxLocalRBAreaInfo? Area(int id) => Scene.m_RBAreaInfoList.Find(row => row.m_id == id);

    public JxLocalNpc? Npc(int id) => Scene.m_NpcList.FindLast(row => row.m_id == id);

    public JxLocalTaskInfo? Task(int id) => Tasks.m_taskList.Find(row => row.questId == id);

    public JxLocalTypeValueInfo? TypedValue(TypedConstant type) =>
        Personality.m_localTypeValueList.Find(row => row.m_type == (int)type);
}
