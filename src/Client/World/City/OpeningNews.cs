namespace Fernreach.Client.World.City;

/// <summary>Tells a player who has grown what is new, and rings the button where it is found.</summary>
public sealed class OpeningNews : Component
{
    private const string TextPrefix = "OPENS_";
    private const float SecondsPerNews = 6;

    /// <summary>From the middle of the button to the card, past the ring, and past the caption where that lies between.</summary>
    private const float AboveButton = 42,
        BelowButton = 56,
        FromEdge = 12;

    /// <summary>What is to be told, with what is being told at its head.</summary>
    private readonly Queue<(SceneObject Button, int Function)> _waiting = [];

    [Bound]
    private SceneObject m_ring = null!,
        m_card = null!;

    [Bound]
    private Label m_title = null!,
        m_text = null!;

    private SceneObject? _place,
        _button;
    private ButtonDrawer? _drawer;
    private float _left;

    public bool IsShown => m_card.IsActive;

    /// <summary>The name of the area, or of a task that is done, comes first: it would slide over the card.</summary>
    private static bool IsBannerDue => JxTipsBase.m_showCount > 0 || JxTaskFinishTips.SharedInstance?.IsDue == true;

    /// <summary>A function without a line of its own opens quietly, and two buttons of one function are one piece of news.</summary>
    public void Add(SceneObject button, int function)
    {
        if (Localization.Has(TextPrefix + function) && !_waiting.Any(news => news.Function == function))
            _waiting.Enqueue((button, function));
    }

    protected override void OnCreate()
    {
        m_card.OnClick(Finish);
        LastingCards.Add(m_card);
        Show(false);
    }

    protected override void OnLateUpdate()
    {
        // Under a dialog the card would run out unread, or begin unseen.
        if (m_card.IsActive && IsInView(_place!) && (_left -= Clock.UnscaledDelta) <= 0)
            Finish();
        // A hint at the same button says as much.
        if (m_card.IsActive && JxWeakTutorialMgr.PointsAt(_button!))
            Finish();
        // A tutorial lays its words over the card, which is told afresh when that is over.
        if (m_card.IsActive && !JxTutorialMgr.m_isTutorialIdle)
            Show(false);
        if (m_card.IsActive)
            PlaceCard();
        if (
            _waiting.TryPeek(out var news)
            && !m_card.IsActive
            && Attention.IsPlayerIdle
            && !IsBannerDue
            && IsInView(PlaceOf(news.Button))
            && !JxWeakTutorialMgr.PointsAt(news.Button)
        )
            Tell(news);
    }

    private static SceneObject PlaceOf(SceneObject button) =>
        button.Get<InDrawer>()?.Drawer.Opener ?? JxCityMainUICtrl.GetInstance()!.m_TightBtnControl.WayTo(button);

    /// <summary>Whether nothing lies over a button. One that is not shown can have nothing over it.</summary>
    private static bool IsInView(SceneObject button) =>
        !button.IsActiveInHierarchy
        || Pointer.HitAt(WindowRoot.Of(button)!.ToScreen(button.Position))?.Object.IsInside(button) == true;

    private void Finish()
    {
        _waiting.Dequeue();
        Show(false);
    }

    private void Show(bool show)
    {
        m_ring.SetActive(show);
        m_card.SetActive(show);
    }

    private void Tell((SceneObject Button, int Function) news)
    {
        _button = news.Button;
        _drawer = _button.Get<InDrawer>()?.Drawer;
        var place = _place = PlaceOf(news.Button);
        string name = news.Button.Child<Label>("Label").Text;
        m_title.Text =
            place.Find<Label>("Label") is { } caption && _drawer != null
                ? Localization.Format("NEWS_UNDER", name, caption.Text)
                : Localization.Format("NEWS", name);
        m_text.Text = Localization.Get(TextPrefix + news.Function);
        _left = SecondsPerNews;
        Show(true);
        m_ring.Position = place.Position;
        PlaceCard();
    }

    /// <summary>The card spreads from its button towards the middle of the screen, past the drawer that the button has opened.</summary>
    private void PlaceCard()
    {
        var card = m_card.Require<Widget>().Size / 2;
        var button = m_ring.LocalPosition.XY;
        float x = button.X - MathF.Sign(button.X) * (card.X - AboveButton);
        float room = WindowRoot.Of(Object)!.Size.X / 2 - card.X - FromEdge;
        float distance = button.Y > 0 ? BelowButton : AboveButton;
        if (_drawer is { IsOpen: true })
            distance = MathF.Max(distance, _drawer.Reach + FromEdge);
        float y = button.Y - MathF.Sign(button.Y) * (distance + card.Y);
        m_card.LocalPosition = new(Math.Clamp(x, -room, room), y, 0);
    }
}
