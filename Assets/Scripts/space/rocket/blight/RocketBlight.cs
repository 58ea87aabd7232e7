namespace Tarnwel;

/// <summary>
/// The growth that a rocket catches in the pollen ribbons. Each ribbon leaves a layer of blobs; a blob comes out when its ribbon
/// passes the blob's top, and drips down from there. Its picture covers the rocket's, pixel for pixel.
/// </summary>
[NotSaved("порча на ракете: живёт один полёт")]
public sealed partial class RocketBlight
{
    const int W = RocketBody.W, H = RocketBody.H;

    /// <summary>DRIP_ROW: seconds that a drip takes for one row. DRIP_COL: most seconds by which a column starts late.</summary>
    const float DRIP_ROW = 0.016f, DRIP_COL = 0.12f;

    /// <summary>Sorting orders above the rocket's highest.</summary>
    const int O_GROWTH = 1, O_FLAKES = 2;

    readonly RocketBody body;
    readonly Texture tex;

    /// <summary>Picture of the complete growth; null if it is missing.</summary>
    readonly Color32[] src;

    /// <summary>Seconds since the flight began.</summary>
    float clock;

    /// <summary>Whether the growth is drawn in its hot glow.</summary>
    bool hot;

    public RocketBlight(RocketBody body, int ribbons)
    {
        this.body = body;
        var frames = Tex.Frames("rocket_blight");
        Ribbons = Math.Min(ribbons, frames.Length);
        if (Ribbons <= 0 || Tex.Pixels(frames[Ribbons - 1], out int w, out int h) is not { } grown || (w, h) != (W, H)) return;
        src = grown;
        FindBlobs(Layers(frames));

        tex = new(W, H) { Name = "rocket_blight" };
        tex.Pixels.Clear();
        tex.Apply();
        var sprite = Sprite.Whole(tex, new(0.5f, 0));
        var picture = body.Root.AddSprite("rocket_blight", World.LitMaterial, body.TopOrder + O_GROWTH, sprite);
        OwnedAssets.Hold(picture.Object, sprite, tex);
    }

    /// <summary>Number of layers, one for each ribbon.</summary>
    public int Ribbons { get; }

    /// <summary>For each pixel of the rocket's picture whether growth has come out there.</summary>
    public bool[] Shown { get; } = new bool[W * H];

    /// <summary>Whether any growth has come out. The station won't let such a rocket stay.</summary>
    public bool Dirty { get; private set; }

    /// <summary>Returns where a pixel of the rocket's picture is in the world.</summary>
    public Vector2 HullAt(float column, float row) => new(body.X + column + 0.5f - W / 2, body.Y + row + 0.5f);

    /// <param name="cross">
    /// Returns for a layer how many pixels its ribbon is above the rocket's base: less and less as the rocket rises. Null outside
    /// the ribbons.
    /// </param>
    public void Tick(float dt, Func<int, float> cross)
    {
        if (!tex.Lives()) return;
        clock += dt;
        bool grew = false;
        foreach (var blob in blobs)
        {
            if (blob.Hit < 0 && cross != null && cross(blob.Layer) <= blob.Top) Splash(blob);
            if (blob.Hit < 0) continue;
            Glow(blob);
            grew |= Drip(blob);
        }
        if (grew) tex.Apply();
    }

    /// <summary>Switches the hot glow on or off.</summary>
    public void Pulse(bool on)
    {
        if (on == hot || !tex.Lives()) return;
        hot = on;
        for (int i = 0; i < Shown.Length; i++)
            if (Shown[i]) Paint(i);
        tex.Apply();
    }

    /// <summary>Lets the blob grow; returns true when more of it has come out.</summary>
    bool Drip(Blob blob)
    {
        int before = blob.Out;
        for (; blob.Out < blob.Pixels.Count && clock >= blob.Hit + blob.Pixels[blob.Out].Delay; blob.Out++)
        {
            int i = blob.Pixels[blob.Out].Index;
            Dirty = Shown[i] = true;
            Paint(i);
        }
        return blob.Out > before;
    }

    void Paint(int i)
    {
        var cold = src[i];
        tex.Pixels[i] = hot ? new(Heated(cold.R, 40), Heated(cold.G, 60), Heated(cold.B, 70), cold.A) : cold;
    }

    static byte Heated(byte channel, int by) => (byte)Math.Min(channel + by, 255);
}
