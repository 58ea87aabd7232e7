namespace Tarnwel;

/// <summary>The distant planes of a place, which move with the camera, and the fog in front of each of them.</summary>
public sealed class LocationLayers
{
    /// <summary>Numbers of the two planes.</summary>
    public const int FAR = 0, MID = 1;

    // From the back: far parts, their fog, what hides them behind the middle parts, the middle parts, their fog.
    const int ORDER_FAR = -14, ORDER_FAR_FOG = -13, ORDER_MASK = -12, ORDER_MID = -11, ORDER_MID_FOG = -10;

    /// <summary>Pixels by which the fog reaches beyond what it veils.</summary>
    const float FOG_PAST = 80;

    /// <summary>Whether a launch key asks for each plane and its fog in a colour of its own.</summary>
    static bool Probe => LaunchKeys.Has("--layerprobe");

    /// <param name="Anchor">Pixels from the place's middle to the point that the part belongs to; Off counts from there.</param>
    readonly record struct Part(SpriteRenderer Sr, SpriteRenderer Mask, int Plane, float Anchor, float Off, float Width);

    readonly List<Part> parts = [];
    readonly SpriteRenderer[] fog;
    readonly Func<Sprite, int, Material, SpriteRenderer> make;
    readonly Color fogColor, fade;
    readonly float[] fogAlpha;

    /// <param name="make">Makes a sprite of the place from a picture, a sorting order and a material.</param>
    /// <param name="fogAlpha">Opacity of the fog in front of the far and of the middle plane.</param>
    /// <param name="fade">The colour of the middle parts' masks.</param>
    public LocationLayers(Func<Sprite, int, Material, SpriteRenderer> make, Sprite fogSprite, Color fogColor,
        float[] fogAlpha, Color fade)
    {
        (this.make, this.fogColor, this.fogAlpha, this.fade) = (make, fogColor, fogAlpha, fade);
        fog = [make(fogSprite, ORDER_FAR_FOG, World.LitMaterial), make(fogSprite, ORDER_MID_FOG, World.LitMaterial)];
        for (int i = 0; i < fog.Length; i++)
        {
            fog[i].Color = fogColor.WithAlpha(fogAlpha[i]);
            SunShafts.Clear(fog[i].Object);
        }
    }

    /// <param name="mask">
    /// Silhouette of a middle part, which keeps the far plane from showing through; may be null. Far parts need none.
    /// </param>
    /// <param name="anchor">Pixels from the place's middle to the point that the part belongs to.</param>
    /// <param name="off">Pixels from that point to the part.</param>
    /// <param name="width">Pixels of the part that the fog must cover.</param>
    public void Add(Sprite sprite, Sprite mask, int plane, float anchor, float off, float width, bool flip, Material material)
    {
        var part = make(sprite, plane == FAR ? ORDER_FAR : ORDER_MID, material);
        part.FlipX = flip;
        if (plane == FAR) SunShafts.Block(part.Object);
        SpriteRenderer behind = null;
        if (plane == MID && mask.Lives())
        {
            behind = make(mask, ORDER_MASK, material);
            (behind.Color, behind.FlipX) = (fade, flip);
        }
        parts.Add(new(part, behind, plane, anchor, off, width));
    }

    /// <summary>Puts everything where a camera at cx sees it.</summary>
    /// <param name="x">World x of the place.</param>
    /// <param name="density">Factor for the fog's opacity.</param>
    public void Place(float x, float cx, float fogHeight, float density)
    {
        var cfg = GameConfig.I.worldMap;
        float far = Maths.Clamp01(cfg.layersFar), mid = Maths.Clamp01(cfg.layersNear), solid = Maths.Clamp01(cfg.layersMidAlpha);
        (float lo, float hi) farSpan = (float.PositiveInfinity, float.NegativeInfinity), midSpan = farSpan;
        foreach (var part in parts)
        {
            // The part's anchor goes along with the camera by a share, and the part keeps its distance from there.
            float anchor = x + part.Anchor, at = anchor + part.Off + (part.Plane == FAR ? far : mid) * (cx - anchor);
            part.Sr.Object.Position = new(at, 0);
            if (part.Mask.Lives()) part.Mask.Object.Position = new(at, 0);
            if (part.Plane == MID) part.Sr.Color = Color.White.WithAlpha(solid);
            if (Probe) Mark(part, solid);
            ref var span = ref part.Plane == FAR ? ref farSpan : ref midSpan;
            span = (Math.Min(span.lo, at - part.Width / 2), Math.Max(span.hi, at + part.Width / 2));
        }
        for (int i = 0; i < fog.Length; i++) fog[i].Color = fogColor.WithAlpha(Maths.Clamp01(fogAlpha[i] * density));
        if (Probe) (fog[FAR].Color, fog[MID].Color) = (new(1, 0, 1, 0.7f), new(0, 1, 0, 0.7f));
        Stretch(fog[FAR], farSpan.lo, farSpan.hi, fogHeight);
        Stretch(fog[MID], midSpan.lo, midSpan.hi, fogHeight);
    }

    static void Mark(in Part part, float solid)
    {
        part.Sr.Color = part.Plane == FAR ? new(1, 0.25f, 0.25f) : new(1, 1, 0.2f, solid);
        if (part.Mask.Lives()) part.Mask.Color = new(0.2f, 0.4f, 1);
    }

    static void Stretch(SpriteRenderer fog, float lo, float hi, float height)
    {
        if (lo > hi || !fog.Lives() || !fog.Sprite.Lives()) return;
        var size = fog.Sprite.Bounds;
        fog.Object.Position = new((lo + hi) / 2, 0);
        fog.Object.Scale = new((hi - lo + 2 * FOG_PAST) / size.W, height / size.H);
    }
}
