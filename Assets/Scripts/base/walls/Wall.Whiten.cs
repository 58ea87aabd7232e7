namespace Tarnwel;

// What shows that a hero's beam has chosen an empty place or a ruin: both turn white, if the settings want it, and lights run
// along the empty place.
public partial class Wall
{
    /// <summary>White copies of pictures, by the original's Id; null for one whose pixels can't be read.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<int, Sprite> whites = [];

    /// <summary>The white layers over the wall's own picture and over the one that sinks into the ground.</summary>
    SpriteRenderer whiteMain, whiteSink;

    void UpdateWhiten()
    {
        bool chosen = Level < 1 && HasMast && AntennaWanted();
        float k = chosen ? Maths.Clamp01(GameConfig.I.highlight.wall) : 0;
        Veil(ref whiteMain, Spr, k);
        Veil(ref whiteSink, sinking, k);
        if (chosen && !Ruined)
            InviteLights.Draw(this, Pos - new Vector2(0, markDrop), InviteLightsData.Wall, flip: false,
                Band + L_MAIN + 2);
    }

    /// <summary>Whitens a picture; the white layer is made when it is first needed.</summary>
    /// <param name="k">How white the picture turns, from 0 to 1.</param>
    static void Veil(ref SpriteRenderer veil, SpriteRenderer host, float k)
    {
        float alpha = host.Lives() && host.Enabled ? host.Color.A * k : 0;
        var white = alpha > 0.002f ? WhiteOf(host.Sprite) : null;
        if (!white.Lives())
        {
            if (veil.Lives()) veil.Enabled = false;
            return;
        }
        if (!veil.Lives()) veil = host.Object.AddSprite("whiten", World.UnlitMaterial);
        (veil.Enabled, veil.Sprite, veil.Color) = (true, white, Color.White.WithAlpha(alpha));
        (veil.FlipX, veil.FlipY, veil.SortingLayer, veil.Order) = (host.FlipX, host.FlipY, host.SortingLayer, host.Order + 1);
    }

    /// <summary>Returns the picture's shape in white; null if its pixels can't be read.</summary>
    static Sprite WhiteOf(Sprite src)
    {
        if (!src.Lives()) return null;
        if (whites.TryGetValue(src.Id, out var white)) return white;
        if (Tex.Pixels(src, out int w, out int h) is { Length: > 0 } px)
        {
            for (int i = 0; i < px.Length; i++) px[i] = new(255, 255, 255, px[i].A);
            white = Painted(px, w, h, src.Pivot, src.PixelsPerUnit);
        }
        return whites[src.Id] = white;
    }

    static Sprite Painted(ReadOnlySpan<Color32> px, int w, int h, Vector2 pivot, float pixelsPerUnit) =>
        Sprite.Whole(Texture.Painted("wall_copy", w, h, px), pivot, pixelsPerUnit);
}
