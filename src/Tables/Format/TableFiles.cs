/*
 * Names each table file once and ties it to the record class that its bytes are read into. The
 * fixed tables are fields, which All collects by reflection under their field names; profiles and
 * maps, of which there are many, get an entry on request from a method and are not in All. Static
 * initialisers run from top to bottom, so a new field has to stand above All, or its value there
 * would be null. It must also be a TableFile, since All casts the value of every public read-only
 * field.
 */
namespace Fernreach.Tables.Format;

/// <summary>The catalogue of table files, shared by the game, the server and the content compiler.</summary>
public static class TableFiles
{
    /// <summary>
    /// Begins and ends with a slash, since names are joined to it without a separator. As a
    /// constant it is not a read-only field, so All leaves it out.
    /// </summary>
    public const string Folder = "/Xml/RC2/";
    private const string MapFolder = "/AssetBundles/RbMaps/Pb/";

    /// <summary>
    /// The path becomes "/Xml/RC2/items.pb", while the key in All is the field's name, "Items".
    /// Renaming the field changes the key but not the file.
    /// </summary>
    public static readonly TableFile<JxLocalItemList> Items = new(Named("items"));
    public static readonly TableFile<JxLocalCharacterList> Pets = new(Named("pets"));
    public static readonly TableFile<JxLocalSkillList> Skills = new(Named("skill"));
    public static readonly TableFile<JxTutoriaContext> Guide = new(Named("guide"));
    public static readonly TableFile<JxLocalUserData> UserData = new(Named("userData"));
    /// <summary>
    /// The root whose rows VipLimits searches.
    /// </summary>
    public static readonly TableFile<JxlocalVipdataInfo> Vip = new(Named("vipPrivilege"));
    public static readonly TableFile<JxLocalQuestCntx> Tasks = new(Named("allQuest"));
    /// <summary>
    /// The root is the list itself, with no record around it. Its rows are stored as a run of field
    /// 1, which RecordReader reads row by row.
    /// </summary>
    public static readonly TableFile<List<JxLocalQusetInfo>> OldQuests = new(Named("quest"));
    public static readonly TableFile<List<JxLocalStoryChatInfo>> StoryChat = new(Named("storyChat"));
    public static readonly TableFile<JxLocalSceneInfo> Scene = new(Named("scene"));
    /// <summary>
    /// The capital belongs to the file's name; a file system that respects case would not find it
    /// in lower case.
    /// </summary>
    public static readonly TableFile<JxPersonalityInfo> Personality = new(Named("Personality"));
    public static readonly TableFile<JxPropertyInfo> Property = new(Named("Property"));
    public static readonly TableFile<JxLocalActiviyInfo> Activity = new(Named("activity"));
    public static readonly TableFile<JxElfCenterInfo> ElfCenter = new(Named("ElfCenter"));
    public static readonly TableFile<JxLocalChapterList> Chapters = new(Named("chapter"));
    public static readonly TableFile<JxLocalRoadMuseumInfo> Museums = new(Named("roadMuseum"));
    public static readonly TableFile<JxLocalMonthCardInfo> MonthCard = new(Named("monthCard"));
    public static readonly TableFile<JxLocalFairBattleAllInfo> FairBattle = new(Named("fairBattle"));
    public static readonly TableFile<JxLocalAllHandBookInfo> Handbook = new(Named("handBookCollect"));
    public static readonly TableFile<JxLocalEffortValueInfo> Effort = new(Named("effortValue"));
    /// <summary>
    /// An entry whose key and file differ: All has it as "Dispatch", the file is sendTask.pb.
    /// </summary>
    public static readonly TableFile<JxSendInfo> Dispatch = new(Named("sendTask"));
    public static readonly TableFile<JxModelMatDataContex> Materials = new(Named("matData"));
    public static readonly TableFile<JxLocalDailyBossAllInfo> DailyBoss = new(Named("dailyBoss"));
    public static readonly TableFile<JxLocalRuneSys> Runes = new(Named("RuneSys"));
    public static readonly TableFile<JxAnimalTrailBuffInfo> TrialBuffs = new(Named("rbInstitute"));
    public static readonly TableFile<JxLocalDataMode> Sky = new(Named("localDataMode"));
    public static readonly TableFile<JxLocalPetShopAllInfo> PetShop = new(Named("petShop"));
    /// <summary>
    /// The one profile that is part of All. Others are made by calling Profile with their names.
    /// </summary>
    public static readonly TableFile<JxCharacterProfile> CommonProfile = Profile("RB_Monster_Common");
    /// <summary>
    /// Lies in the map folder, so its path is built here and not by Named.
    /// </summary>
    public static readonly TableFile<JxLocalMapInfo> WorldMap = new($"{MapFolder}WorldMap.pb");

    /// <summary>The files above, by their names here. Every installation has all of them.</summary>
    public static IReadOnlyDictionary<string, TableFile> All { get; } =
        typeof(TableFiles)
            .GetFields()
            .Where(field => field.IsInitOnly)
            .ToDictionary(field => field.Name, field => (TableFile)field.GetValue(null)!);

    /// <summary>The relative name of the table or scene script with a base name such as "items".</summary>
    public static string Named(string baseName) => $"{Folder}{baseName}.pb";

    /// <summary>
    /// Builds the entry without looking whether the file exists. Entries are records, so two calls
    /// with the same name give equal values, though not the same object.
    /// </summary>
    public static TableFile<JxCharacterProfile> Profile(string name) => new($"/Xml/Characters/ProfilesPb/{name}.pb");

    /// <summary>The layout of an area's map, which is named by the area's id.</summary>
    public static TableFile<RbLocalMap> Map(string name) => new($"{MapFolder}{name}.pb");

    /// <summary>The sprites of a flat map picture.</summary>
    public static TableFile<JxLocalMapSceneInfo> FlatMap(string name) => new($"/AssetBundles/Maps/{name}/{name}.pb");
}
