namespace Tarnwel;

// Grains that aren't drawn on whole pixels: each is a tiny picture of its own, kept for later use when its grain is gone.
public sealed partial class Backpack
{
    /// <summary>The picture of one grain.</summary>
    sealed class View
    {
        public Texture Tex;
        public Sprite Sprite;
        public SpriteRenderer Main;

        /// <summary>Copies of the picture, one in each lens, in their order.</summary>
        public readonly List<SpriteRenderer> Copies = [];

        /// <summary>Px: the colours that the picture should have. Shown: those that it has.</summary>
        public readonly Color32[] Px = new Color32[4], Shown = new Color32[4];
    }

    readonly SceneObject grainHolder;

    /// <summary>
    /// Pictures of the grains: first that of the grain which is coming in, then one for each grain; the rest is hidden.
    /// </summary>
    readonly List<View> views = [];

    void DrawViews()
    {
        int shown = 0;
        if (Mode != GRID)
        {
            var forming = ViewAt(shown++);
            FormingColors(forming.Px);
            if (pending > 0) Show(forming, Sim.SlotAt, angle: 0);
            else Hide(forming);
            foreach (var g in Sim.Grains)
            {
                var v = ViewAt(shown++);
                GrainColors(g, v.Px);
                Show(v, g.P, Mode == TUMBLE ? g.A : 0);
            }
        }
        for (; shown < views.Count; shown++) Hide(views[shown]);
    }

    View ViewAt(int i)
    {
        if (i < views.Count) return views[i];
        var v = new View { Tex = new(2, 2) { Name = "Backpack grain" } };
        v.Sprite = new(v.Tex, new(0, 0, 2, 2), new(0.5f, 0.5f));
        OwnedAssets.Hold(root, v.Tex, v.Sprite);
        v.Main = GrainRenderer(grainHolder, v.Sprite);
        foreach (var holder in lensHolders) v.Copies.Add(GrainRenderer(holder, v.Sprite));
        views.Add(v);
        return v;
    }

    SpriteRenderer GrainRenderer(SceneObject holder, Sprite sprite) =>
        holder.AddSprite("grain", World.UnlitMaterial, LensOrder(holder) + 1, sprite, shown: false);

    /// <param name="p">Middle of the grain, in pixels from the cavity's lower left corner.</param>
    /// <param name="angle">Radians by which it is turned while the hero looks right; mirrored when he looks left.</param>
    void Show(View v, Vector2 p, float angle)
    {
        if (!v.Px.AsSpan().SequenceEqual(v.Shown))
        {
            v.Px.CopyTo(v.Shown, 0);
            v.Shown.CopyTo(v.Tex.Pixels);
            v.Tex.Apply();
        }
        float degrees = angle * Maths.TO_DEGREES * facing;
        Put(v.Main, CanvasPoint(p), degrees);
        foreach (var copy in v.Copies) Put(copy, CanvasPoint(p), degrees);
    }

    void Put(SpriteRenderer r, Vector2 at, float degrees)
    {
        r.Object.LocalPosition = at;
        r.Object.LocalAngle = degrees;
        r.FlipX = facing < 0;
        if (!Maths.Near(r.Color.A, fade)) r.Color = Color.White.WithAlpha(fade);
        r.Enabled = true;
    }

    static void Hide(View v)
    {
        v.Main.Enabled = false;
        foreach (var copy in v.Copies) copy.Enabled = false;
    }
}
