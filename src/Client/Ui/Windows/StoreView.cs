namespace Fernreach.Client.Ui.Windows;

/// <summary>Views that show what the client keeps of the game, and go on showing it truly.</summary>
/// <example><code>public override void SetData(WindowPopupModeBase data) => this.DrawFromStores(Draw);</code></example>
public static class StoreView
{
    extension(Component view)
    {
        /// <summary>
        /// Runs a method now, and again at the end of each frame in which a store may have changed, whatever changed it. While
        /// the view is hidden it waits. The method only draws: it sends nothing, opens nothing and keeps nothing but the
        /// player's choice. Scrolled lists stay where the player has moved them.
        /// </summary>
        public void DrawFromStores(Action draw) => view.Object.GetOrAdd<Redraws>().Add(view, draw);

        /// <summary>Shows a value now and whenever it has changed. For what follows from the clock, which no store announces.</summary>
        public void Follow<T>(Func<T> read, Action<T> show) => view.Object.GetOrAdd<Redraws>().Add(view, read, show);

        /// <summary>Fills lists anew and leaves them where the player has scrolled them to.</summary>
        public void KeepPlaces(Action fill)
        {
            var views = view.GetAllInChildren<ScrollView>();
            if (view.Object.Parent?.GetInParents<ScrollView>() is { } around)
                views.Add(around);
            KeepPlaces(views, fill);
        }
    }

    /// <summary>Delivers news, which no list may jump for.</summary>
    internal static void KeepAllPlaces(Action deliver) => KeepPlaces([.. ScrollView.All], deliver);

    private static void KeepPlaces(List<ScrollView> lists, Action fill)
    {
        var places = lists.ConvertAll(list => (List: list, list.Place));
        fill();
        foreach (var (list, place) in places)
            if (list is { IsActiveAndEnabled: true } && place is { } reached)
                list.ReturnTo(reached);
    }

    /// <summary>Draws the views on its object.</summary>
    private sealed class Redraws : Component
    {
        private readonly List<Drawing> _drawings = [];
        private readonly List<IFollowed> _followed = [];

        public void Add(Component view, Action draw)
        {
            var drawing = _drawings.Find(known => known.Draw == draw);
            if (drawing == null)
                _drawings.Add(drawing = new(view, draw));
            drawing.Seen = StoreChanges.Count;
            StoreChanges.Draw(draw);
        }

        public void Add<T>(Component view, Func<T> read, Action<T> show)
        {
            _followed.RemoveAll(known => known.IsFor(show));
            var followed = new Followed<T>(view, read, show);
            _followed.Add(followed);
            followed.Show();
        }

        protected override void OnLateUpdate()
        {
            for (int i = 0; i < _followed.Count; i++)
                _followed[i].Update();
            for (int i = 0; i < _drawings.Count; i++)
                if (_drawings[i].Seen != StoreChanges.Count)
                    Redraw(_drawings[i]);
        }

        private void Redraw(Drawing drawing)
        {
            // A row that is made anew under the finger would lose its click.
            if (!drawing.View.IsActiveAndEnabled || Pointer.Pressed?.IsInside(Object) == true)
                return;
            drawing.Seen = StoreChanges.Count;
            Log.Guard(() => drawing.View.KeepPlaces(() => StoreChanges.Draw(drawing.Draw)), drawing.View);
        }
    }

    private sealed class Drawing(Component view, Action draw)
    {
        public Component View => view;
        public Action Draw => draw;

        /// <summary>The count of <see cref="StoreChanges"/> that is shown.</summary>
        public int Seen { get; set; }
    }

    private interface IFollowed
    {
        bool IsFor(Delegate show);

        void Update();
    }

    private sealed class Followed<T>(Component view, Func<T> read, Action<T> show) : IFollowed
    {
        private T _shown = read();

        public bool IsFor(Delegate other) => other == (Delegate)show;

        public void Show() => show(_shown);

        public void Update()
        {
            if (!view.IsActiveAndEnabled || read() is var value && EqualityComparer<T>.Default.Equals(value, _shown))
                return;
            _shown = value;
            show(value);
        }
    }
}
