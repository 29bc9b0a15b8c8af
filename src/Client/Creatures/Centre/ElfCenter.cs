/*
 * Looks up the hub's widgets once, in the constructor, and keeps them in arrays that are read by
 * number. A widget's number is the place of its path in ObjectPaths, LabelPaths or the short lists
 * in the constructor, so the order of those lists is a contract with whoever reads the arrays.
 * Under turns a parent and a space-separated list of children into full paths. The window must
 * already hang under the UI root when an instance is made, since the lookups start there.
 */
namespace Fernreach.Client.Creatures.Centre;

/// <summary>
/// The widgets of the creature centre's hub, by slot. The game does not open the hub: each facility has a way in of its own.
/// </summary>
public sealed class ElfCenter
{
    /// <summary>
    /// Holds a space, in "QueryWindow_UI Root", so it can be part of the parent given to Under but
    /// not of the children, which are split at spaces.
    /// </summary>
    private const string Frame = "Body/QueryWindow_UI Root/CommonUI_Frame_03";
    private const string TeamBox = $"MyComputer/OpenBackPack/{Frame}";
    private const string ReleaseBox = $"MyComputer/OpenPetBreak/{Frame}";
    private const string Answers = "Anchor-Bottom/TwoButtonPanel";
    private const string BoxTexts = "Anchor-Top/TitleSet/TitleName Anchor-Center/ContentSet/Tips";
    /// <summary>
    /// Six paths, with the list itself fourth, after three of its own buttons.
    /// </summary>
    private const string SortList = "list/Bg/PzBtn list/Bg/LvBtn list/Bg/StarBtn list list/Bg/Close list/Bg/PrBtn";

    /// <summary>
    /// New paths belong at the end, as one put in the middle shifts every slot after it. Counting
    /// from 0, the three buttons of MyComputer/Right take 0 to 2, the seven entries of
    /// MyComputer/Left 3 to 9, and the MyComputer page itself is 20. The sort entries follow their
    /// ListBtn for MyComputer (43, then 44 to 49) and for Training, but come before it for Reset
    /// (62 to 67, then 68).
    /// </summary>
    private static readonly string[] ObjectPaths =
    [
        .. Under("MyComputer/Right", "ElfLockBtn ElfReleaseBtn PutInBackPackBtn"),
        .. Under("MyComputer/Left", "Pos1 Pos2 Pos3 Pos4 Pos5 Pos6 UpComputerBtn"),
        .. Under("MyComputer/Between", "Pet PetBg Bg/Property1 Bg/Property2 Bg/Property3 PetShow"),
        .. Under("Button", "MyComputerBtn ElfRecoveryBtn ElfHomeBtn ElfTrainingBtn"),
        "MyComputer",
        "Recovery",
        "Home",
        "Training",
        .. Under("Home/Left", "Bg/Property1 Bg/Property2 Bg/Property3 Pet PetBg WhereBtn DetailBtn PetShow"),
        .. Under("Training", "Right Left"),
        .. Under("MyComputer", "OpenBackPack OpenBackPack/Body"),
        .. Under($"{TeamBox}/{Answers}", "YesBtn1 YesBtn2 NoBtn"),
        .. Under("MyComputer", "OpenPetBreak OpenPetBreak/Body"),
        .. Under($"{ReleaseBox}/{Answers}", "YesBtn NoBtn"),
        "MyComputer/Right/ListBtn",
        .. Under("MyComputer/Right/ListBtn", SortList),
        "Training/Right/ListBtn",
        .. Under("Training/Right/ListBtn", SortList),
        "Training/Left/AllBillingBtn",
        .. Under("Button", "ElfTrainingBtn1 ElfResetBtn"),
        "Reset",
        "Reset/Left/Btn/ResetPos",
        .. Under("Reset/Right/ListBtn", SortList),
        "Reset/Right/ListBtn",
        .. Under("Reset/Left", "Btn/Lv1 Btn/Lv2 Btn/Lv3 Btn/ResetBtn Btn/Num Btn/Rule Num"),
        "MyComputer/Between/ElfPetPYBtn",
        "Home/Find",
        .. Under("Reset", "QuestPanel QuestPanel/CommonUI_Frame_03/Anchor-Bottom/OneButtonPanel/ConfirmButton"),
        "MyComputer/Left/ShowComputerBtn",
        "Button/PropertyStudlyBtn",
    ];

    /// <summary>
    /// Slots go by order here too, and related labels need not be neighbours: PropertyBlue of
    /// MyComputer/Between is slot 10, while PropertyBlue1 is slot 20.
    /// </summary>
    private static readonly string[] LabelPaths =
    [
        .. Under("MyComputer/Left", "TitleName UpComputerBtn/Label"),
        .. Under(
            "MyComputer/Between",
            "Lv Label TitleName MapHome MapHomeNum Character CharacterNum Property PropertyBlue PropertyRed"
        ),
        .. Under("MyComputer/Right", "MapHome ElfLockBtn/Label ElfReleaseBtn/Label PutInBackPackBtn/Label"),
        .. Under(
            "Button",
            "MyComputerBtn/ButtonName ElfRecoveryBtn/ButtonName ElfHomeBtn/ButtonName ElfTrainingBtn/ButtonName"
        ),
        "MyComputer/Between/PropertyBlue1",
        .. Under("Home/Left", "TitleName MapHome MapHomeNum Character CharacterNum Property PropertyBlue PropertyRed"),
        .. Under("Home/Left", "PropertyBlue1 WhereBtn/Label DetailBtn/Label"),
        .. Under("Home/Right", "MapHome PetAll PetAllNum HaveGetNum HaveGet"),
        .. Under("Training", "Left/TitleName Right/ListBtn/TitleName"),
        .. Under($"{TeamBox}/{Answers}", "YesBtn1/Label YesBtn2/Label NoBtn/Label"),
        .. Under(TeamBox, BoxTexts),
        "MyComputer/Right/ListBtn/TitleName",
        .. Under($"{ReleaseBox}/{Answers}", "YesBtn/Label NoBtn/Label"),
        .. Under(ReleaseBox, BoxTexts),
        .. Under("MyComputer/Between", "Power/Label TitleName1"),
        "Reset/Right/ListBtn/TitleName",
        .. Under("Reset/Left", "Btn/Lv1/ButtonName Btn/Lv2/ButtonName Btn/Lv3/ButtonName Num"),
        .. Under("MyComputer/OpenPetBreak/Body/Items", "ST/Label JB/Label"),
        .. Under("MyComputer", "Left/ShowComputerBtn/data Between/ZzzNum/Label"),
    ];

    public readonly SceneObject m_CloseButton;
    public readonly SceneObject?[] m_Obj;
    public readonly SceneObject?[] m_Tran;
    public readonly Label[] m_Label;
    public readonly Picture?[] m_Texture;
    /// <summary>
    /// Starts with its one slot null, and the constructor leaves it so.
    /// </summary>
    public readonly Sprite?[] m_Sprite = new Sprite?[1];
    public readonly Toggle[] m_Toggle;
    public readonly Camera[] m_Camera;

    public ElfCenter()
    {
        var body = JxUISystem.Instance.parentTran!.Child($"{UIName}/Body");
        m_CloseButton = body.Child("CloseButton");
        m_Obj = [.. ObjectPaths.Select(body.Child)];
        m_Tran =
        [
            body.Child("MyComputer/Right"),
            body.Child("Home/Right"),
            body.Child("MyComputer/OpenPetBreak/Body/Pos"),
        ];
        m_Label = [.. LabelPaths.Select(body.Child<Label>)];
        m_Toggle =
        [
            .. Under("Button", "MyComputerBtn ElfRecoveryBtn ElfHomeBtn ElfTrainingBtn PropertyStudlyBtn")
                .Select(body.Child<Toggle>),
        ];
        // Pictures and cameras run in parallel: 0 belongs to the MyComputer page, 1 to the Home
        // page.
        m_Texture = [body.Child<Picture>("MyComputer/Between/PetShow"), body.Child<Picture>("Home/Left/PetShow")];
        m_Camera = [body.Child<Camera>("MyComputer/Between/Pet/Camera"), body.Child<Camera>("Home/Left/Pet/Camera")];
    }

    public string UIName => nameof(ElfCenter);

    /// <summary>Lets go of all but the labels, toggles and cameras.</summary>
    [Unused]
    public void SetUIData()
    {
        // Clearing sets the elements to null and keeps the lengths, so reading a slot afterwards
        // gives null and not a range error. Nothing here fills them again; that takes a new
        // instance.
        Array.Clear(m_Obj);
        Array.Clear(m_Tran);
        Array.Clear(m_Texture);
        Array.Clear(m_Sprite);
    }

    /// <summary>
    /// "Training" with "Right Left" gives Training/Right and Training/Left, in that order. Two
    /// spaces in a row would add a path that ends in a slash.
    /// </summary>
    private static IEnumerable<string> Under(string parent, string children) =>
        children.Split(' ').Select(child => $"{parent}/{child}");
}
