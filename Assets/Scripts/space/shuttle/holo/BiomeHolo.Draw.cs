namespace Tarnwel;

// The hologram is one small picture that is painted again in each frame. Columns count from the left, rows from the top.
public sealed partial class BiomeHolo
{
    /// <summary>Width and height of the picture, and the column of the globe's middle in it.</summary>
    const int TW = 192, TH = 184, AXIS = 96;

    /// <summary>Pixels from the deck down to the picture's top, which is level with the shut gates (ShuttleBay.GATE_Y).</summary>
    const int UNDER_DECK = 127;

    /// <summary>
    /// Pixels. PR: the whole globe's radius. AIR, HEADROOM: the room above the globe; only AIR unfolds with it. POP: by how much
    /// a chosen sector grows.
    /// </summary>
    const float PR = 46, AIR = 13, HEADROOM = 7, POP = 3;

    /// <summary>Pixels from the pod to each projector, and from the picture's top down to them.</summary>
    const float PROJ_DX = 70, PROJ_DOWN = 8;

    /// <summary>Frames per second of the hologram's own clock, by which all of it flickers and flows.</summary>
    const float BEAT = 12;

    /// <summary>Radians that the globe turns while it unfolds.</summary>
    const float SPIN_IN = 1.4f;

    /// <summary>Shape of the globe's unfolding: with this value its size overshoots by 6 %.</summary>
    const float OVERSHOOT = 1.3f;

    static readonly Color32 WHITE = new(240, 244, 250), ACCENT = new(110, 200, 250);

    /// <summary>
    /// The globe in this frame: its middle's row, its size, its turn in radians counterclockwise, and the pixels that the choice
    /// has grown.
    /// </summary>
    readonly record struct Pose(int Row, float Scale, float Turn, float ChoiceGrowth)
    {
        /// <summary>The globe's radius in this frame, in pixels.</summary>
        public float R => Scale * PR;
    }

    /// <summary>The pixels that are being painted, rows from the bottom.</summary>
    readonly Color32[] buf = new Color32[TW * TH];

    /// <summary>Renderers of the painted picture, of the air behind it, and of the two projectors.</summary>
    readonly SpriteRenderer pix, atmo, projL, projR;

    readonly Sprite[] projF = Tex.Frames("platform_projector");

    public BiomeHolo(SceneObject parent, ShuttleBay bay, int order)
    {
        this.bay = bay;
        SpriteRenderer Layer(string name, Material material, int over)
        {
            var layer = parent.AddSprite(name, material, order + over, shown: false);
            OrbitView.Add(layer.Object);
            return layer;
        }

        var unlit = World.UnlitMaterial;
        (pix, atmo) = (Layer("biome_holo", unlit, over: 0), Layer("biome_holo_air", unlit, over: -1));
        projL = Layer("holo_projector", World.LitMaterial, over: 1);
        projR = Layer("holo_projector", World.LitMaterial, over: 1);
        projR.FlipX = true;
        projL.Enabled = projR.Enabled = projF.Length > 1;
        pix.Sprite = Sprite.Whole(new Texture(TW, TH) { Name = "biome_holo" }, Vector2.UnitY);
        OwnedAssets.Hold(pix.Object, pix.Sprite.Texture, pix.Sprite);
        Draw();
    }

    /// <summary>Height of the picture's upper edge in the world.</summary>
    float Top => bay.DeckY - UNDER_DECK;

    /// <summary>Radians of one biome.</summary>
    float Sect => 2 * Maths.PI / cards.Length;

    /// <summary>Number of the hologram's own frame, of which there are <see cref="BEAT"/> per second.</summary>
    int FrameNumber => Maths.FloorInt(t * BEAT);

    public void Destroy()
    {
        ZoomCore.Pin(share: 0, to: 1);
        foreach (var layer in (ReadOnlySpan<SpriteRenderer>)[pix, atmo, projL, projR]) layer.Alive()?.Object.Discard();
    }

    void Draw()
    {
        projL.Sprite = projR.Sprite = Tex.Pick(projF, cone > 0.05f ? 1 : 0);
        projL.Object.Position = new(bay.PodX + 0.5f - PROJ_DX, Top - PROJ_DOWN);
        projR.Object.Position = new(bay.PodX + 0.5f + PROJ_DX, Top - PROJ_DOWN);
        pix.Enabled = atmo.Enabled = !Gone;
        if (Gone) return;

        var globe = PoseNow();
        pix.Object.Position = new(bay.PodX - AXIS, Top);
        PlaceAir(globe);
        if (!App.Batch) Paint(globe);
    }

    void Paint(Pose globe)
    {
        Array.Clear(buf);
        Cones(globe);
        if (globe.Scale > 0.03f)
        {
            Planet(globe);
            if (unfold >= 1) DrawMarkers(globe);
            DeathSkulls(globe, Ease.Smooth(unfold));
        }
        LaunchRing();
        buf.CopyTo(pix.Sprite.Texture.Pixels);
        pix.Sprite.Texture.Apply();
    }

    Pose PoseNow()
    {
        float open = Ease.Smooth(unfold), toEnd = unfold - 1;
        float scale = !Want ? open : unfold > 0 ? 1 + toEnd * toEnd * ((OVERSHOOT + 1) * toEnd + OVERSHOOT) : 0;
        int row = Maths.RoundInt(scale * (PR + AIR) + HEADROOM);
        return new(row, scale, Turn: ang * Sect - (Want ? (1 - open) * SPIN_IN : 0), ChoiceGrowth: Ready ? Ease.Smooth(popK) * POP : 0);
    }

    /// <summary>Paints over the pixel in column i and row j.</summary>
    void Put(int i, int j, Color32 c, float alpha)
    {
        if (i is < 0 or >= TW || j is < 0 or >= TH || alpha <= 0) return;
        ref var was = ref buf[(TH - 1 - j) * TW + i];
        float over = Math.Min(alpha, 1), under = was.A / 255f * (1 - over);
        was = Mix(was, c, over / (over + under)) with { A = (byte)((over + under) * 255) };
    }

    void Put(Vector2 at, Color32 c, float alpha) => Put(Maths.RoundInt(at.X), Maths.RoundInt(at.Y), c, alpha);

    /// <summary>Darkens every second row, and brightens the line that sweeps down the picture.</summary>
    Color32 Interlaced(Color32 c, int row)
    {
        // Rows that the line moves in each frame of the hologram, and that it goes beyond the picture at both ends.
        const float SCAN_ROWS = 1.8f, SCAN_BEYOND = 10;
        float scan = Maths.Repeat(t * BEAT * SCAN_ROWS, TH + 2 * SCAN_BEYOND) - SCAN_BEYOND;
        if (row % 2 == 1) c = Shade(c, times: 0.82f, add: 0);
        return Math.Abs(row - scan) < 1.5f ? Shade(c, times: 1.2f, add: 10) : c;
    }

    static Color32 Shade(Color32 c, float times, float add)
    {
        static byte Capped(float channel) => (byte)Math.Min(channel, 255);
        return new(Capped(c.R * times + add), Capped(c.G * times + add), Capped(c.B * times + add));
    }

    static Color32 Mix(Color32 a, Color32 b, float share) =>
        new((byte)(a.R + share * (b.R - a.R)), (byte)(a.G + share * (b.G - a.G)), (byte)(a.B + share * (b.B - a.B)));

    /// <summary>Brings an angle into −π..π.</summary>
    static float Wrap(float angle) => Maths.Repeat(angle + Maths.PI, 2 * Maths.PI) - Maths.PI;

    /// <summary>Returns the point at a radius from the globe's middle, at an angle clockwise from straight up.</summary>
    static Vector2 Around(Pose globe, float angle, float radius) =>
        new(AXIS + radius * Maths.Sin(angle), globe.Row - radius * Maths.Cos(angle));
}
