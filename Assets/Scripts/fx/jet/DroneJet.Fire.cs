namespace Tarnwel;

// The picture in front: flame, sparks and embers.
public partial class DroneJet
{
    /// <summary>Pixels of room for the glow around the flame.</summary>
    const int FIELD_PAD = 18;

    /// <summary>Width in pixels of the window's rim, in which the flame fades out. JetField.glsl has the same number.</summary>
    const int FADE = 40;

    /// <summary>Pixels per second above which a spark has a trail, and pixels from the spark to it.</summary>
    const float TRAIL_SPEED = 40, TRAIL = 1.2f;

    /// <summary>
    /// Each particle of the flame is drawn as a streak: STREAK_LEAST pixels and its way in STREAK_TIME seconds, but at most
    /// STREAK_MOST pixels.
    /// </summary>
    const float STREAK_TIME = 0.045f;
    const int STREAK_LEAST = 2, STREAK_MOST = 9;

    /// <summary>Stands for infinity on the graphics card.</summary>
    const float FAR = 1e30f;

    /// <summary>
    /// For each column and row of the window, how much the shader leaves of the flame: 0 at the edges, 1 inside. Sparks are only
    /// drawn where it is more than half.
    /// </summary>
    static readonly float[] EDGE_X = Edge(W), EDGE_Y = Edge(H);

    static readonly int J_HEAT = Shaders.Id("_JHeat"), J_NOZ = Shaders.Id("_JNoz"), J_NOZ_A = Shaders.Id("_JNozA"),
        J_NOZ_B = Shaders.Id("_JNozB"), J_ROW = Shaders.Id("_JRow"), J_FLOOR_Y = Shaders.Id("_JFloorY"),
        J_FLOOR_FROM = Shaders.Id("_JFloorFrom"), J_FLOOR_TO = Shaders.Id("_JFloorTo"), J_FLOORS = Shaders.Id("_JFloors"),
        J_PAL = Shaders.Id("_JPal"), J_WARM = Shaders.Id("_JWarm");

    /// <summary><see cref="SolidPixel"/>, kept so that no frame allocates it.</summary>
    Func<int, int, bool> solidPixel;

    static float[] Edge(int n) => [.. Enumerable.Range(0, n).Select(j => Ease.Smooth(Math.Min(j, n - 1 - j) / (float)FADE))];

    /// <summary>Replaces infinity by what stands for it on the graphics card.</summary>
    static float Finite(float v) => Math.Clamp(v, -FAR, FAR);

    /// <summary>Hands all particles, and the core if there is one, to the graphics card.</summary>
    void RenderFire()
    {
        // The pixels that have flame, and those that have anything.
        PixelBox flame = new(), all = new();
        fireMesh.Begin();
        dotMesh.Begin();
        foreach (ref var p in Particles)
        {
            if (p.life <= 0) continue;
            if (p.kind != FIRE) Sparks(p, ref all);
            else if (InWindow(p.pos, out var cell))
            {
                var streak = Streak(cell, p.vel);
                // The particle's heat, and 1 for the particle itself, both spread evenly over the streak's pixels.
                fireMesh.Add(streak, new Vector4(p.temp, 1, 0, 0) / (streak.W * streak.H));
                flame.Include(streak);
            }
        }
        // "mood" gets the numbers that make up the flame at the engine's last power.
        MoodAt(pLast, mood);
        bool core = running && pLast >= STEADY && mood[CORE] > 0;
        if (core) MakeRoomForCore(ref flame);
        var field = flame.Within(W, H, FIELD_PAD);
        all.Include(field);
        if (!firePicture.Show(all.Within(W, H))) return;

        var cmd = JetGpu.Begin(ox, oy);
        if (field.W > 0)
        {
            if (core) Core(mood[CORE], mood[SPEED]);
            HandOverFlame(cmd, core);
            if (solids.Count > 0) JetGpu.Solids(solidPixel ??= SolidPixel, field);
        }
        JetGpu.Fire(fireMesh.End(), dotMesh.End(), field, solids.Count > 0, firePicture.Canvas);
    }

    /// <summary>Whether a pixel of the window lies in a solid thing.</summary>
    bool SolidPixel(int x, int y) => InSolid(x + ox + 0.5f, y + oy + 0.5f, out _, out _);

    bool InWindow(Vector2 at, out RectInt cell)
    {
        cell = new(Maths.FloorInt(at.X) - ox, Maths.FloorInt(at.Y) - oy, 1, 1);
        return cell.X is >= 0 and < W && cell.Y is >= 0 and < H;
    }

    /// <summary>
    /// Spreads a particle ahead of it, up or down, and to both sides: fast gas shows as tongues and not as specks. An even width
    /// has no middle pixel, so it reaches a pixel farther to the side to which the particle flies.
    /// </summary>
    static RectInt Streak(RectInt cell, Vector2 vel)
    {
        int w = Math.Min(STREAK_LEAST + (int)(Math.Abs(vel.X) * STREAK_TIME), STREAK_MOST);
        int h = Math.Min(STREAK_LEAST + (int)(Math.Abs(vel.Y) * STREAK_TIME), STREAK_MOST);
        return new(cell.X - (vel.X < 0 ? w : w - 1) / 2, vel.Y < 0 ? cell.Y + 1 - h : cell.Y, w, h);
    }

    /// <summary>Gives the shader all that it needs for the flame.</summary>
    void HandOverFlame(CommandList cmd, bool core)
    {
        // How thick the flame looks on the whole. Nothing in the shader has to match it.
        const float THICKNESS = 7;

        // The farther apart the flame's particles fly, the more each of them counts.
        float weight = look.Speed * THICKNESS / look.Rate;
        cmd.SetGlobal(J_HEAT, new Vector4(weight, core ? 1 : 0, core ? mood[CORE] : 0, look.CoreWidth));
        cmd.SetGlobal(J_NOZ, new Vector4(nozY, nozN, solids.Count > 0 ? 1 : 0, 0));
        cmd.SetGlobal(J_NOZ_A, nozA);
        cmd.SetGlobal(J_NOZ_B, nozB);
        cmd.SetGlobal(J_ROW, rowX);
        cmd.SetGlobal(J_FLOOR_Y, OfEachFloor(floorY));
        cmd.SetGlobal(J_FLOOR_FROM, OfEachFloor(floorFrom));
        cmd.SetGlobal(J_FLOOR_TO, OfEachFloor(floorTo));
        cmd.SetGlobal(J_FLOORS, floors);
        Span<Vector4> pal = stackalloc Vector4[JetColors.FLAME_TONES];
        JetColors.FlameAt(pLast, pal);
        cmd.SetGlobal(J_PAL, pal);
        var warm = JetColors.LightAt(PowerShare(pLast));
        cmd.SetGlobal(J_WARM, new Vector4(warm.R, warm.G, warm.B, 1));
    }

    /// <summary>Packs one value for each floor into a vector for the shader.</summary>
    Vector4 OfEachFloor(float[] values)
    {
        var all = Vector4.Zero;
        for (int i = 0; i < floors; i++) all[i] = Finite(values[i]);
        return all;
    }

    /// <summary>Draws a spark with its trail, or an ember.</summary>
    void Sparks(in Particle p, ref PixelBox box)
    {
        float spent = p.age / Math.Max(p.life, 0.001f), speed = p.vel.Length();
        var color = p.kind == SPARK ? JetColors.Spark(spent) : JetColors.Ember(spent);
        if (p.kind == SPARK && speed > TRAIL_SPEED) Dot(p.pos - p.vel * (TRAIL / speed), JetColors.Trail(color), ref box);
        Dot(p.pos, color, ref box);
    }

    void Dot(Vector2 at, Color32 color, ref PixelBox box)
    {
        if (!InWindow(at, out var cell) || EDGE_X[cell.X] * EDGE_Y[cell.Y] <= 0.5f) return;
        dotMesh.Add(cell, new Vector4(color.R, color.G, color.B, color.A) / 255);
        box.Include(cell);
    }
}
