namespace Tarnwel;

// The clot's picture: a glowing blob with a tail along its recent way, which crackles and sheds sparks.
public partial class OutpostTrip
{
    /// <summary>Pixels: the clot's radius, and the room that the glow around clot and tail may take.</summary>
    const float CLOT_R = 17, CLOT_ROOM = 57;

    /// <summary>Points of the tail, as in PortalClot.glsl, and frames of the clot's way that are remembered.</summary>
    const int TRAIL = 24, HIST = 256;

    /// <summary>Seconds that the tail reaches back.</summary>
    const float TRAIL_AGE = 1.1f;

    /// <summary>Pixels per second from which the clot sheds sparks.</summary>
    const float SPARK_FROM = 30;

    /// <summary>Times per second that the clot sheds sparks.</summary>
    const float SPARK_RATE = 60;

    /// <summary>Pixels per second by which the clot must be faster to shed one more spark at a time.</summary>
    const float SPARK_EVERY = 200;

    /// <summary>Sorting orders of the clot, its sparks, and the flash on the ground.</summary>
    const int ORDER_CLOT = Entity.ORDER_UNDERGROUND + 1, ORDER_SPARKS = ORDER_CLOT + 1, ORDER_FLASH = ORDER_CLOT + 2;

    /// <summary>The portal's colours, from dark (0) to white hot (9).</summary>
    static readonly Color[] CR = [.. Outpost.CR, Outpost.HOT];
    static readonly int CLOT_ID = Shaders.Id("_Clot"), STATE_ID = Shaders.Id("_State");
    static readonly int CLIP_ID = Shaders.Id("_Clip"), TRAIL_ID = Shaders.Id("_Trail");

    /// <summary>A white square with sides of one pixel, to be stretched.</summary>
    [Lasting(Because.ASSET)] static Sprite unit;

    /// <summary>The tail's points for the shader: pixels from the clot, and the age in seconds.</summary>
    readonly Vector4[] trail = new Vector4[TRAIL];

    /// <summary>The clot's way: the second and the world x of each remembered frame. New frames overwrite the oldest.</summary>
    readonly float[] histT = new float[HIST], histX = new float[HIST];

    /// <summary>Index of the newest frame of the way, and number of frames that are remembered.</summary>
    int histHead, histN;

    /// <summary>Sparks that are due; the fraction waits for the next frame.</summary>
    float sparksDue;

    SpriteRenderer quad;
    Material mat;

    static Painter P => Painter.I;

    /// <summary>Number of the current beat, in which flickers stand still.</summary>
    int Beat => (int)(t * BEAT_RATE);

    /// <summary>How much of the clot there is, 0 to 1.</summary>
    float ClotK => step switch
    {
        Step.Walk or Step.Rise => 0,
        < Step.Under => Ease.Smooth((t - FormFrom) / Math.Max(FormLen, 0.05f)),
        _ => 1,
    };

    /// <summary>Returns a number from 0 to 1 that looks random, but is always the same for a and b.</summary>
    static float Hash01(int a, int b)
    {
        uint h = Maths.MixBits(unchecked((uint)a * 374761393 + (uint)b * 668265263));
        return (h & 0xFFFFFF ^ h >> 16) / (float)(1 << 24);
    }

    void MakeClot()
    {
        if (!unit.Lives()) unit = Sprite.Whole(Texture.White, Vector2.Zero, Texture.White.Width);
        if (Assets.Load<Material>("Materials/PortalClot") is { } shared) OwnedAssets.Hold(Object, mat = new(shared));
        quad = Object.AddSprite("clot", mat, op.Band + Outpost.O_CLOT, unit, shown: false);
    }

    /// <summary>Adds this frame to the clot's way.</summary>
    void Remember()
    {
        histHead = (histHead + 1) % HIST;
        (histT[histHead], histX[histHead], histN) = (t, x, Math.Min(histN + 1, HIST));
    }

    /// <summary>Returns the clot's x at an earlier time, as far as it is remembered.</summary>
    float PastX(float when)
    {
        var (laterT, laterX) = (t, x);
        for (int back = 0; back < histN; back++)
        {
            int i = (histHead - back + HIST) % HIST;
            if (histT[i] <= when) return Maths.Lerp(histX[i], laterX, Maths.Share(histT[i], laterT, when));
            (laterT, laterX) = (histT[i], histX[i]);
        }
        return laterX;
    }

    void Draw()
    {
        float k = ClotK;
        HeroGlitch();
        quad.Enabled = k > 0.001f && mat != null;
        if (quad.Enabled)
        {
            ShowClot(k);
            if (P != null) Discharges(k);
            if (Math.Abs(vx) > SPARK_FROM) TrailSparks(Time.Delta);
        }
        if (diveSplashT >= 0 && P != null) GroundFlash();
        if (hitT >= 0) Fountain();
    }

    void ShowClot(float k)
    {
        // Beats from one flash of the clot's white heart to the next, and for which a flash lasts.
        const int HEART_EVERY = 14, HEART_FOR = 2;
        float left = 0, right = 0;
        for (int i = 0; i < TRAIL; i++)
        {
            float age = TRAIL_AGE * i / TRAIL, dx = PastX(t - age) - x;
            (trail[i], left, right) = (new(dx, age, 0, 0), Math.Min(left, dx), Math.Max(right, dx));
        }
        Vector2 low = new(MathF.Floor(x + left - CLOT_ROOM), MathF.Floor(y - CLOT_ROOM));
        Vector2 high = new(MathF.Ceiling(x + right + CLOT_ROOM), MathF.Ceiling(y + CLOT_ROOM));
        (quad.Object.Position, quad.Object.Scale, quad.Order) = (low, high - low, ORDER_CLOT);
        quad.Color = Color.White.WithAlpha(1 - (1 - black) * darkWave * warn * Maths.Clamp01(Cfg.clotFlicker));

        float glow = Math.Max(k, 0.3f) * (Beat % HEART_EVERY < HEART_FOR ? 0.95f : 0.45f);
        mat.Values.Set(CLOT_ID, new Vector4(x, y, CLOT_R, k));
        mat.Values.Set(STATE_ID, new Vector4(t, warn, vx, glow));
        mat.Values.Set(CLIP_ID, 1);    // cuts the clot off at the ground
        mat.Values.Set(TRAIL_ID, trail);
    }

    /// <summary>Draws short crooked lines from the clot's rim. There are new ones every other beat.</summary>
    void Discharges(float k)
    {
        const int LINES = 3, FEWEST = 6, MORE = 8;
        const float CHANCE = 0.55f, BEND = 0.7f, STRIDE = 1.2f;
        int seed = Beat / 2;
        for (int i = 0; i < LINES; i++)
        {
            if (Hash01(seed, 7 * i + 1) >= CHANCE * k) continue;
            int segments = FEWEST + (int)(MORE * Hash01(seed, 7 * i + 3));
            float angle = MathF.Tau * Hash01(seed, 7 * i + 2);
            var p = new Vector2(x, y) + CLOT_R * Maths.Direction(angle);
            for (int j = 0; j < segments; j++)
            {
                angle += BEND * (2 * Hash01(seed, 31 * i + 4 + 5 * j) - 1);
                p += STRIDE * Maths.Direction(angle);
                if (p.Y > -1) break;   // the ground's surface
                P.Rect(Maths.Floor(p), Vector2.One, CR[8], ORDER_SPARKS, unlit: true);
            }
        }
    }

    /// <summary>Sheds sparks along the tail, more of them at a higher speed.</summary>
    void TrailSparks(float dt)
    {
        const int MOST = 6;
        const float SINK = 6, SPREAD = 2.5f;
        int atOnce = Math.Min((int)(Math.Abs(vx) / SPARK_EVERY) + 1, MOST);
        for (sparksDue += SPARK_RATE * atOnce * dt; sparksDue >= 1; sparksDue--)
        {
            float age = Vary(0.05f, 0.9f);
            var at = new Vector2(PastX(t - age), y + Math.Min(SPREAD * age, 1) * Vary(-CLOT_R, CLOT_R) - SINK * age);
            var color = CR[Vary(0, 1) switch { < 0.3f => 9, < 0.7f => 7, _ => 5 }];
            if (at.Y > -2) continue;   // it would show above the ground
            Motes.Emit(at, new(Vary(-SINK, SINK), -SINK), Vary(0.4f, 0.9f), color, size: 1, order: ORDER_SPARKS, unlit: true);
        }
    }
}
