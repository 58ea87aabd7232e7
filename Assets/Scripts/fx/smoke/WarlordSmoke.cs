namespace Tarnwel;

/// <summary>
/// Big slow smoke or dust in pixels, of whatever burns or collapses, within a field that stands in the world. Its owner feeds it
/// puffs.
/// </summary>
public sealed partial class WarlordSmoke : Component
{
    /// <summary>Maximum number of puffs in a field.</summary>
    internal const int CAP = 260;

    /// <summary>Pixels outside the field at which a puff is removed.</summary>
    const float MARGIN = 20;

    /// <summary>A puff of smoke. Places are pixels from the field's lower left corner, speeds are pixels per second.</summary>
    /// <param name="Life">Seconds that are left.</param>
    /// <param name="Max">Seconds that it lives in all.</param>
    /// <param name="Size">Radius in pixels, which the puff soon reaches and then outgrows.</param>
    /// <param name="Drag">Rate per second at which it slows down.</param>
    /// <param name="Rise">Upward acceleration in pixels per second squared.</param>
    /// <param name="Jit">Maximum of the random acceleration to either side, in pixels per second squared; 0 for none.</param>
    /// <param name="Amt">Density, up to 1.</param>
    record struct Puff(float X, float Y, float Vx, float Vy, float Life, float Max, float Size, float Drag, float Rise, float Jit,
        float Amt);

    /// <summary>Glow of the smoke, from none at 0 to white-hot at 1.</summary>
    public float Warm;

    readonly List<Puff> puffs = [];
    int w, h, seed;
    float clock;

    /// <summary>Pixels by which the field has moved up.</summary>
    int slid;
    Random rnd;

    /// <summary>Number of puffs in the field.</summary>
    public int Alive => puffs.Count;

    public float Alpha
    {
        set => picture?.Renderer.Color = Color.White.WithAlpha(Maths.Clamp01(value));
    }

    /// <param name="x0">World x of the middle of the field's lower edge.</param>
    /// <param name="y0">World y of that edge.</param>
    /// <param name="palette">Four colours, the darkest first; null for the usual ones.</param>
    /// <param name="billows">Pixels from one billow of the smoke to the next.</param>
    public void Init(float x0, float y0, int width, int height, int order, Color32[] palette = null, int seed = 0,
        int billows = BALLS_APART)
    {
        (w, h, this.seed, pal, rnd) = (width, height, seed, palette ?? LANDING, new(seed));
        if (!App.Batch) noise = NoiseTask(w, h, seed, billows);
        picture = new(Object, new(w, h) { Name = Object.Name + "_show" }, new(0.5f, 0), World.LitMaterial, order);
        Object.Position = new(Maths.Round(x0), Maths.Round(y0));
    }

    /// <summary>Adds a puff at a place of the world, unless the field is full. The other values are those of <see cref="Puff"/>.</summary>
    public void Add(Vector2 at, Vector2 v, float life, float size, float drag, float rise, float jit, float amt)
    {
        if (puffs.Count >= CAP) return;
        at -= Object.Position;
        puffs.Add(new(at.X + w * 0.5f, at.Y, v.X, v.Y, life, life, size, drag, rise, jit, amt));
    }

    /// <summary>Moves the field up, after something that climbs. Its smoke stays where it is in the world.</summary>
    public void SlideTo(float bottom)
    {
        int dy = Maths.FloorInt(bottom - Object.Position.Y);
        if (dy < 1) return;
        Object.Position += new Vector2(0, dy);
        slid += dy;
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            puffs[i] = puffs[i] with { Y = puffs[i].Y - dy };
            if (puffs[i].Y < -MARGIN) puffs.RemoveAt(i);
        }
    }

    public float Rand(float a, float b) => a + (b - a) * rnd.NextSingle();

    protected override void OnFrame()
    {
        long began = FrameProf.Start();
        Step(Time.Delta);
        FrameProf.Add(FrameProf.SMOKE, began);
    }

    public void Step(float dt)
    {
        if (picture == null) return;
        clock += dt;
        for (int i = puffs.Count - 1; i >= 0; i--)
        {
            var p = puffs[i] = Drifted(puffs[i], dt);
            if (p.Life <= 0 || p.X < -MARGIN || p.X > w + MARGIN || p.Y < -MARGIN || p.Y > h + MARGIN) puffs.RemoveAt(i);
        }
        Render();
    }

    Puff Drifted(Puff p, float dt)
    {
        if (p.Jit > 0) p.Vx += p.Jit * Rand(-1, 1) * dt;
        float kept = Math.Max(0, 1 - dt * p.Drag);
        (p.Vx, p.Vy) = (p.Vx * kept, (p.Vy + dt * p.Rise) * kept);
        return p with { X = p.X + p.Vx * dt, Y = p.Y + p.Vy * dt, Life = p.Life - dt };
    }
}
