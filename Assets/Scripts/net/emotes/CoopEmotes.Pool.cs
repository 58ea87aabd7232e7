namespace Tarnwel;

// The canvas and its pool of pictures. Each frame takes from it what it shows.
public sealed partial class CoopEmotes
{
    /// <summary>Sorting order of the canvas.</summary>
    const int ORDER = 3;

    sealed class Pool
    {
        readonly UiObject root;
        readonly List<Image> items = [];
        int used;

        public Pool(string name, SceneObject parent, bool masked)
        {
            root = new(name, parent) { Pivot = new(0, 0.5f) };
            if (masked) root.Add<ClipMask>();
        }

        /// <summary>Makes the pool's pictures visible only in this player's half of the screen.</summary>
        public void ClipTo(in View half)
        {
            float diagonal = Display.Size.Length();
            root.Size = new(diagonal, 2 * diagonal);
            root.Position = half.OnSplit;
            root.Angle = Maths.Atan2(half.N.Y, half.N.X) * Maths.TO_DEGREES;
        }

        /// <summary>Shows a picture for this frame.</summary>
        /// <param name="at">Its middle, in pixels of the screen.</param>
        /// <param name="angle">Degrees counterclockwise.</param>
        public void Put(Sprite sprite, Vector2 at, Vector2 size, Color color, float angle = 0)
        {
            if (used == items.Count) items.Add(new UiObject("emote", root).Add<Image>());
            var image = items[used++];
            (image.Sprite, image.Color) = (sprite, color);
            var box = image.Box;
            (box.Active, box.Size, box.Position, box.Angle) = (true, size, Maths.Round(at - size / 2) + size / 2, angle);
        }

        public void EndFrame()
        {
            items.HideFrom(used);
            used = 0;
        }
    }

    Canvas canvas;

    /// <summary>The pool for the whole screen, then one for each player's half.</summary>
    Pool[] pools;

    /// <summary>
    /// icons: one for each emote. steam: the frames in which each of them dissolves at its end; null without that sheet.
    /// </summary>
    Sprite[] icons, steam;

    /// <summary>
    /// arrow: points to a sender who is out of view. cell, cellLit: the field behind an icon while a player picks one, and its
    /// glow when it is picked.
    /// </summary>
    Sprite arrow, cell, cellLit;

    Pool PoolOf(in View view) => pools[view.Half ? 1 + view.Key : 0];

    /// <summary>Makes canvas and pools on first use; returns whether there is a picture for every emote.</summary>
    bool MakeReady()
    {
        if (canvas == null) Build();
        return icons.Length >= Kinds.Length;
    }

    void Build()
    {
        canvas = Canvas.Make("emotes", ORDER, Object);
        canvas.CatchesPointer = false;
        pools =
        [
            new("whole", canvas.Object, masked: false),
            new("half0", canvas.Object, masked: true),
            new("half1", canvas.Object, masked: true),
        ];
        (icons, steam) = (Tex.Frames("ui_emote"), Tex.Maybe("ui_emote_steam"));
        (arrow, cell, cellLit) = (Tex.One("ui_emote_arrow"), Tex.One("ui_emote_cell"), Tex.One("ui_emote_cell_lit"));
    }
}
