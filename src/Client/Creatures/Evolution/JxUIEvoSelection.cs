namespace Fernreach.Client.Creatures.Evolution;

/// <summary>The creature that stands at a fork, the branches open to it, and the one chosen so far.</summary>
public readonly record struct EvoSelectionMode(int v_CardId, int v_SelectionId, List<int> v_AllCardId, long v_id);

/// <summary>Lets the player choose the branch that a creature will evolve along.</summary>
public class JxUIEvoSelection : Component
{
    [Bound]
    public SceneObject m_EvoCardItem = null!;

    [Bound]
    public SceneObject m_forkColumn = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public Camera m_camera = null!;

    private static JxUIEvoSelection? m_Instance;
    private EvoSelectionMode m_Mode;

    public static JxUIEvoSelection? Instance => m_Instance.OrNull();

    public static void F_Create(EvoSelectionMode mode) =>
        ResourceMgr.CreateUiPrefab<JxUIEvoSelection>("EvoSelectionFrame").F_Init(mode);

    public static void ChooseBranch(Card card, int speciesId)
    {
        card.branchId = speciesId;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_SELECTION_EVO_1417,
            new CardBranchSelectCS { cardId = (int)card.id, selectBranchCardId = speciesId }
        );
    }

    public long F_GetEvoId() => m_Mode.v_id;

    public void F_Init(EvoSelectionMode mode)
    {
        m_Mode = mode;
        foreach (var species in mode.v_AllCardId)
        {
            var card = m_EvoCardItem.CopyUnder(m_grid.Object);
            card.Require<JxUIEvoCard>().F_ShowCard(species, species == mode.v_SelectionId);
        }
        m_grid.Arrange();
        new JxUIEvoLeft(m_forkColumn).F_ShowCard(mode.v_CardId, mode.v_AllCardId, mode.v_SelectionId);
        // Just above the evolution popup, so that a card's own popups still open on top.
        m_camera.Depth += 0.5f;
    }

    public void Close()
    {
        m_Instance = null;
        Object.Destroy();
    }

    protected override void OnCreate() => m_Instance = this;
}
