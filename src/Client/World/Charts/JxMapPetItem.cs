/*
 * Shows one wild creature in the area panel's list, where rows are reused, so Init may run many
 * times on the same row. It turns the listed enemy id into a creature id and keeps the first grass
 * area for OnClickGo. The catch mark is set apart from the rest, so that the panel can correct it
 * when the server replies.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>A wild creature of an area: whether it has been caught, and a button that walks to its grass.</summary>
public sealed class JxMapPetItem : Component
{
    [Bound]
    private Label PetNameLabel = null!,
        LvLabel = null!;

    [Bound]
    private Sprite IsCatchSprite = null!;

    [Bound]
    private JxUICharacterBaseSlot CharacterSlot = null!;
    private int mGrassId;

    public int PetId { get; private set; }

    public static JxMapPetItem Create(SceneObject parent, JxLocalAppearPet appearPet, Func<int, bool> checkCatch)
    {
        var entry = ResourceMgr.CreateUiPrefab<JxMapPetItem>("MapPetItem", parent);
        entry.Init(appearPet, checkCatch);
        return entry;
    }

    public void Init(JxLocalAppearPet appearPet, Func<int, bool> checkCatch)
    {
        // Gives 0 when no grass is listed, which makes OnClickGo do nothing.
        mGrassId = appearPet.m_grassId.FirstOrDefault();
        if (JxCharacterDataMgr.SharedInstance.GetLocalEnemyInfo(appearPet.m_id) is not { } enemy)
        {
            CharacterSlot.DestroyIconSet();
            PetNameLabel.Text = LvLabel.Text = "";
            return;
        }
        PetId = enemy.m_petId;
        SetIsCatach(checkCatch(PetId));
        WildCreature.Show(PetId, CharacterSlot, PetNameLabel);
        LvLabel.Text = Localization.Format("LEVEL", enemy.m_lv);
    }

    public void SetIsCatach(bool isCatch) => IsCatchSprite.SpriteName = isCatch ? "G_RBBall1" : "G_RBBall2";

    private void OnClickGo()
    {
        if (mGrassId == 0 || JxMainPlayerController.SharedInstance is not { } player)
            return;
        // A player already in the grass only gets a message, but the windows still close. If the
        // team is stopped or no path is taken, they stay open.
        if (player.CheckInGrass(mGrassId))
            JxPopupWindow.ShowText("TASK_REACH");
        else if (HurtTeam.Stops(mGrassId) || !player.MoveToGrassArea(mGrassId, null))
            return;
        JxTaskController.GetInstance().Close();
        JxWorldMapWindow.OnCloseWindow();
        WildCreature.TellIfHidden(JxCharacterDataMgr.SharedInstance.GetLocalCharacter(PetId), mGrassId);
    }
}
