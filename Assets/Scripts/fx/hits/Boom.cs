namespace Tarnwel;

/// <summary>
/// Shows how the body of a creature or a machine bursts: a few effects out of many (<see cref="Mix"/>), another choice each time.
/// Creatures burst in purple drops and spores, machines in sparks and smoke. Particles go to the shared <see cref="Motes"/>; the
/// rest is drawn here.
/// </summary>
public sealed partial class Boom : Component
{
    /// <summary>Downward pull on drops, in pixels per second squared.</summary>
    const float GRAVITY = 240;

    /// <summary>Height in pixels of a body that has effects of the usual size.</summary>
    const float USUAL_HEIGHT = 30;

    /// <summary>
    /// Pixels above the ground at which a burst is too high to raise dust from it, for a body of the usual size.
    /// </summary>
    const float WAVE_HEIGHT = 30;

    /// <summary>Seconds for which the glow lasts.</summary>
    const float GLOW_TIME = 0.6f;

    /// <summary>Sorting orders of body parts and drops: just behind lying snow and pollen, into which they fall.</summary>
    const int PARTS_ORDER = Entity.ORDER_DECOR_FRONT + 1, DROPS_ORDER = PARTS_ORDER + 1;

    /// <summary>Sorting order of smoke, behind the burst's own lights.</summary>
    const int SMOKE_ORDER = Entity.ORDER_OVERLAY - 1;

    /// <summary>Sorting orders of lights and sparks, from the back to the front.</summary>
    const int LOW = Entity.ORDER_OVERLAY + 1, MID = LOW + 1, HIGH = MID + 1;

    /// <summary>A picture of the dying body.</summary>
    /// <param name="Area">Area of its frame in pixels.</param>
    /// <param name="Foot">Height of its lowest opaque pixel above the part's place, in pixels: mostly negative.</param>
    sealed record Part(Sprite Sprite, Vector2 Pos, bool Flip, float Area, float Foot);

    Kind kind;
    Mix mix;
    Vector2 at;

    /// <summary>World y of the ground under the body, or of the water.</summary>
    float floor;

    /// <summary>Size of the body, 1 for a usual one.</summary>
    float scale;

    /// <summary>Strength of this burst, 0.7 to 1.3.</summary>
    float power;

    /// <summary>Side to which most pieces fly, from −1 (left) to 1.</summary>
    float lean;

    /// <summary>Pixels per second at which smoke drifts; negative to the left.</summary>
    float wind;

    /// <summary>Two colours that this burst mixes.</summary>
    Color tint, tint2;

    /// <summary>Seconds since the burst began, and seconds that it lasts.</summary>
    float t, life;
    Light2D glow;

    /// <summary>Intensity of the glow at its beginning, from which it fades.</summary>
    float glowPeak;

    bool Machine => kind == Kind.Machine;

    /// <summary>Scatters what is left of a body.</summary>
    /// <param name="kind">Creature holds only for creatures and what belongs to them; all else bursts like a machine.</param>
    /// <param name="tiny">Whether it was one of the smallest creatures, such as a leech, of which little is left.</param>
    public static void Spawn(Vector2 at, Kind kind, Component body, bool tiny = false)
    {
        if (!World.I.Lives()) return;
        if (kind == Kind.Creature && !Infection.Allow(body, "Boom: взрыв твари")) kind = Kind.Machine;
        new SceneObject(kind + "Boom", World.I.Stage) { Position = at }.Add<Boom>().Init(at, kind, body, tiny);
    }

    void Init(Vector2 point, Kind k, Component body, bool tiny)
    {
        (at, kind, floor) = (point, k, Water.Floor(point.X));
        var parts = PartsOf(body, out float height);
        scale = tiny ? 0.35f : Math.Clamp(height / USUAL_HEIGHT, 0.5f, 1.6f);
        (power, lean, wind) = (Vary(0.7f, 1.3f), Vary(-1, 1), Vary(-8, 8));
        (tint, tint2) = (Tint(kind), Tint(kind));
        mix = Choose(tiny, parts.Count, inTheAir: at.Y - floor > WAVE_HEIGHT * scale);
        if (Has(Mix.Chunks)) BreakUp(parts);
        if (Has(Mix.Drops)) ThrowDrops();
        if (Has(Mix.Spores)) ThrowSpores();
        if (Has(Mix.Ring)) BeginRing();
        if (Has(Mix.Rays)) BeginRays();
        if (Has(Mix.Pops)) BeginPops();
        if (Has(Mix.Pool)) BeginPool();
        if (Has(Mix.Smoke)) LastUntil(smokeTime = Vary(0.7f, 1.5f));
        if (Has(Mix.Arcs)) LastUntil(arcTime = Vary(0.3f, 0.7f));
        if (Has(Mix.Wave)) BeginWave();
        if (Has(Mix.Flyer)) BeginFlyer(parts);
        float glowOdds = Machine ? 0.65f : 0.5f;
        if (!tiny && SharedRandom.Value < glowOdds) BeginGlow();
    }

    /// <summary>Returns the pictures that can be seen of a body.</summary>
    /// <param name="height">Height of the body in pixels.</param>
    static List<Part> PartsOf(Component body, out float height)
    {
        // Opacity and area in pixels below which a picture doesn't count.
        const float FAINT = 0.2f, SPECK = 12;
        var parts = new List<Part>();
        float low = float.PositiveInfinity, high = float.NegativeInfinity;
        if (body.Lives())
            foreach (var r in body.Object.GetAll<SpriteRenderer>())
            {
                if (!r.Enabled || !r.Sprite.Lives() || r.Color.A < FAINT || Aurora.IsGlow(r)) continue;
                var size = r.Sprite.Rect.Size;
                if (size.X * size.Y < SPECK) continue;
                int ink = Tex.Ink(r.Sprite).First;
                float foot = ink < 0 ? 0 : (ink - r.Sprite.PivotPixels.Y) / r.Sprite.PixelsPerUnit * r.Object.WorldScale.Y;
                parts.Add(new(r.Sprite, r.Object.Position, r.FlipX, size.X * size.Y, foot));
                (low, high) = (Math.Min(low, r.Bounds.Y), Math.Max(high, r.Bounds.Top));
            }
        height = parts.Count > 0 ? high - low : USUAL_HEIGHT;
        return parts;
    }

    /// <summary>Lights up the surroundings.</summary>
    void BeginGlow()
    {
        glowPeak = Vary(0.9f, 1.6f) * power;
        glow = World.MakeLight(Object, default, glowPeak, tint, scale: Vary(0.35f, 0.6f) * scale, managed: false);
        LastUntil(GLOW_TIME);
    }

    protected override void OnFrame()
    {
        if (Painter.I is not { } painter) return;
        float dt = Fx.Dt;
        t += dt;
        if (glow.Lives())
        {
            glow.Intensity = glowPeak * Maths.Exp(-9 * t);
            if (t > GLOW_TIME) glow.Object.Discard();
        }
        if (t < ringTime) DrawRing(painter, t / ringTime);
        if (t < rayTime) DrawRays(painter, t / rayTime);
        Pop();
        if (Has(Mix.Pool) && t > poolDelay) DrawPool(painter, Maths.Clamp01(poolDelay + poolHold - t));
        if (t < smokeTime) Smoke(dt);
        if (t < arcTime) DrawArcs(painter, dt, 1 - t / arcTime);
        if (t < waveTime) DrawWave(painter, t / waveTime);
        if (flyer.Lives()) Fly(dt);
        else if (t >= life) Object.Discard();
    }

    bool Has(Mix part) => (mix & part) != 0;

    /// <summary>Makes the burst last at least this many seconds, counted from its beginning.</summary>
    void LastUntil(float until) => life = Math.Max(life, until);

    /// <summary>A random number of things for a body of this size.</summary>
    int Count(float lo, float hi, int min) => Math.Max(min, Maths.RoundInt(Vary(lo, hi) * scale * power));

    static float Angle() => Vary(0, 2 * Maths.PI);
}
