namespace Tarnwel;

// Bodies that break: shot through until they fall apart, or torn by an explosion. N, V and S fit numbers, speeds and sizes to the
// body.
public sealed partial class Demise
{
    /// <summary>Maximum number of holes in one picture of the body: the length of _Holes in Demise.glsl.</summary>
    const int HOLES = 10;

    /// <summary>Minimum number of bullets that a small creature gets.</summary>
    const int FEWEST_SHOTS = 3;

    /// <summary>Colours of the light that a bullet's hit casts, and of that from explosions and burning bodies.</summary>
    static readonly Color SHOT = new(1, 0.73f, 0.38f), BLAZE = new(1, 0.75f, 0.43f);

    /// <summary>
    /// Shows a death by bullets. They punch holes, one after the other; then the body falls apart, away from the shooter.
    /// </summary>
    void Bullets(List<Frame> frames, Builder parts)
    {
        // Radius in texels of every third hole, and of the others.
        const float LARGE = 2.4f, SMALL = 1.5f;
        int dir = body.Center.X >= hit.X ? 1 : -1, shots = Math.Max(N(10), FEWEST_SHOTS);

        // For each picture its holes, as the material wants them (place, radius, time), and their number.
        var holes = new Vector4[frames.Count][];
        var count = new int[frames.Count];
        for (int i = 0; i < holes.Length; i++) holes[i] = new Vector4[HOLES];
        for (int shot = 0; shot < shots; shot++)
        {
            int i = AnyBySize(frames);
            if (count[i] == HOLES) continue;
            float birth = shot * HOLE_EVERY;
            var px = frames[i].RandomOpaque();
            holes[i][count[i]++] = new(px, shot % 3 == 0 ? LARGE : SMALL, birth);
            Pierce(frames[i].World(px), dir, birth, parts);
        }
        parts.Blood(body.Center, angle: Maths.PI / 2, speed: V(60), n: N(16), spread: 0.7f, big: 0.3f, SPLIT);
        for (int i = 0; i < frames.Count; i++)
        {
            var m = New(frames[i]);
            m.Values.Set("_Holes", holes[i]);
            m.Values.Set("_HoleN", count[i]);
            // Some two pieces along the body.
            float cell = Math.Max(Math.Max(body.W, body.H) * frames[i].Ppu / 2.2f, 8);
            Pieces(frames[i], m, cell, birth: SPLIT, blast: false, hit, parts);
        }
        Puff(DemiseSmoke.Kind.Blood, body.Center, r: S(4), grow: S(10), life: 0.4f, alpha: 0.35f, rise: 0, drift: 0,
            order - 1);
        life = Math.Max(life, 3.7f);
    }

    /// <summary>Adds what a bullet makes fly out of the body, most of it on the far side.</summary>
    /// <param name="dir">Direction in which the bullet flies, −1 or 1.</param>
    /// <param name="birth">Second at which it hits.</param>
    void Pierce(Vector2 at, int dir, float birth, Builder parts)
    {
        glints.Add(new(birth, Dur: 0.11f, Radius: S(9), Power: 1, at, SHOT));
        float through = Vary(0.5f, 1.2f), back = Vary(0.6f, 1.2f);
        parts.Blood(at, angle: dir > 0 ? through : Maths.PI - through, speed: V(Vary(50, 85)), n: N(8), spread: 0.3f, big: 0.2f,
            birth);
        parts.Blood(at, angle: dir > 0 ? Maths.PI - back : back, speed: V(40), n: N(2), spread: 0.3f, big: 0, birth);
        for (int i = N(4); i > 0; i--)
            parts.Particle(Builder.SPARK, birth, life: Vary(0.15f, 0.35f), size: 1, at,
                Maths.Direction(Vary(0, 2 * Maths.PI)) * Vary(20, 60) + new Vector2(0, 15), Hot());
        for (int i = N(3); i > 0; i--)
            parts.Particle(Builder.BIT, birth, life: Vary(0.5f, 0.9f), size: 1, at, new(dir * Vary(-15, 30), Vary(5, 45)),
                SharedRandom.Value < 0.6f ? Ash() : CHAR);
    }

    /// <summary>Index of a random picture: the bigger one is, the likelier.</summary>
    static int AnyBySize(List<Frame> frames)
    {
        float all = 0;
        foreach (var f in frames) all += f.Rect.W * f.Rect.H;
        float r = SharedRandom.Value * all;
        for (int i = 0; i < frames.Count; i++)
            if ((r -= frames[i].Rect.W * frames[i].Rect.H) <= 0) return i;
        return frames.Count - 1;
    }

    /// <summary>
    /// Shows a death by an explosion, which goes off under the body, toward the side that was hit, and tears it to small pieces.
    /// </summary>
    void Blast(List<Frame> frames, Builder parts)
    {
        var origin = new Vector2(body.X + body.W * (hit.X > body.Center.X ? 0.7f : 0.3f), body.Y - 4);
        foreach (var f in frames)
        {
            // Some 24 pieces in all.
            float cell = Math.Clamp(f.Ppu * Maths.Sqrt(body.W * body.H / 24), 6, 14);
            Pieces(f, New(f), cell, birth: 0, blast: true, origin, parts);
        }
        float away = body.Center.X >= hit.X ? 0.5f : Maths.PI - 0.5f;
        parts.Blood(body.Center, angle: Maths.PI / 2, speed: V(210), n: N(90), spread: 1.5f, big: 0.4f, birth: 0);
        parts.Blood(body.Center, angle: away, speed: V(170), n: N(30), spread: 0.5f, big: 0.4f, birth: 0);
        AddFireball(origin, parts);
        for (int i = N(5); i > 0; i--)
            Puff(DemiseSmoke.Kind.Blood, body.Center + new Vector2(Vary(-10, 10), Vary(-6, 8)), r: S(4), grow: S(26),
                life: 0.6f, alpha: 0.42f, rise: 6, drift: 0, order - 1);
        for (int i = N(3); i > 0; i--)
            Puff(DemiseSmoke.Kind.Coal, origin + new Vector2(Vary(-10, 10), 8), r: S(3), grow: S(8), life: 0.9f,
                alpha: 0.3f, rise: 20, drift: Vary(-6, 6), order + 2);
        Shine(BLAZE, peak: 2.2f, end: 0.35f);
        life = Math.Max(life, 3.4f);
    }

    /// <summary>Adds the sparks, ashes and flash of an explosion.</summary>
    void AddFireball(Vector2 origin, Builder parts)
    {
        var core = origin + new Vector2(0, 6);
        for (int i = N(18); i > 0; i--)
            parts.Particle(Builder.SPARK, birth: 0, life: Vary(0.25f, 0.5f), size: 1, core,
                Maths.Direction(Vary(0.1f, Maths.PI - 0.1f)) * V(130), Hot());
        for (int i = N(8); i > 0; i--)
            parts.Particle(Builder.BIT, birth: 0, life: Vary(0.5f, 0.9f), size: 1, core, new(Vary(-60, 60), Vary(20, 90)), Ash());
        glints.Add(new(Start: 0, Dur: 0.22f, Radius: S(40), Power: 1.4f, origin + new Vector2(0, 8), BLAZE));
    }

    /// <summary>Cuts a picture into pieces that fall, or are thrown away from a place. Each splashes where it lands.</summary>
    /// <param name="cell">Side of a piece in texels.</param>
    /// <param name="birth">Second at which the pieces part.</param>
    /// <param name="blast">Whether they are thrown; such pieces also bounce.</param>
    /// <param name="from">Place of the explosion or of the wound: most pieces move away from it.</param>
    void Pieces(Frame f, Material m, float cell, float birth, bool blast, Vector2 from, Builder parts)
    {
        int left = CellOf(f.Rect.X), right = CellOf(f.Rect.Right - 1), low = CellOf(f.Rect.Y), top = CellOf(f.Rect.Top - 1);
        var pieces = Builder.Begin();
        for (int cy = low; cy <= top; cy++)
            for (int cx = left; cx <= right; cx++)
            {
                if (!HasInk(f, cx, cy, cell)) continue;
                var middle = f.World(new Vector2(cx + 0.5f, cy + 0.5f) * cell);
                var (v, omega) = blast ? (Torn(middle - from), Vary(-9, 9)) : (Apart(middle.X < from.X), Vary(-2.5f, 2.5f));
                float restY = RestHeight(f, new(cx, cy), cell, v, omega, blast);
                pieces.Piece(f, new(cx, cy), cell, birth, v, omega, restY);

                float lands = FallTime(middle - new Vector2(0, restY), v), x = middle.X + v.X * lands;
                parts.Blood(new(x, 1 + GroundAt(x)), angle: Maths.PI / 2, speed: V(blast ? 55 : 40), n: N(blast ? 3 : 5),
                    spread: 0.8f, big: 0.2f, birth: birth + lands);
                // After the fall come a bounce, 2 * BOUNCE as long, _Hold seconds of lying, and the crumbling of Demise.glsl.
                life = Math.Max(life, lands * 1.6f + birth + 1.4f);
            }
        m.Values.Set("_Cell", cell);
        m.Values.Set("_Split", birth);
        m.Values.Set("_Bounce", blast ? 1f : 0);
        // Seconds for which pieces lie before they crumble.
        m.Values.Set("_Hold", blast ? 0.3f : 0.35f);
        Show(pieces.Bake("demise pieces"), m, f.Order);

        int CellOf(float texel) => (int)MathF.Floor(texel / cell);
    }

    /// <summary>
    /// Returns how high above the ground the middle of a piece comes to lie, so that its lowest opaque pixel touches the ground.
    /// How long a piece flies decides how far it turns, and how it lies then decides how long it flies: this takes two rounds.
    /// </summary>
    static float RestHeight(Frame f, Vector2 cell, float size, Vector2 v, float omega, bool bounces)
    {
        // The bounce's speed as a share of that of the fall, like in the shader.
        const float BOUNCE = 0.3f;
        var middle = f.World((cell + new Vector2(0.5f)) * size);
        float restY = 0;
        for (int round = 0; round < 2; round++)
        {
            float lands = FallTime(middle - new Vector2(0, restY), v);
            // Seconds of the bounce. A piece lands at GRAVITY * lands - v.Y pixels per second, and rises at BOUNCE times that.
            float hop = bounces ? 2 * BOUNCE * (lands - v.Y / GRAVITY) : 0;
            restY = -f.LowestInk(cell, size, omega * (lands + hop));
        }
        return restY;
    }

    /// <summary>Velocity of a piece that an explosion throws away.</summary>
    Vector2 Torn(Vector2 away)
    {
        var way = away.LengthSquared() > 0.01f ? Vector2.Normalize(away) : Vector2.UnitY;
        return way * V(Vary(35, 95)) + new Vector2(0, V(45));
    }

    /// <summary>Velocity of a piece of a body that falls apart.</summary>
    static Vector2 Apart(bool left)
    {
        float aside = Vary(-7, 12);
        return new(left ? -aside : aside, Vary(0, 35));
    }

    /// <summary>Whether a cell has opaque pixels. Those close around it count too, since the pieces have ragged edges.</summary>
    static bool HasInk(Frame f, int cx, int cy, float cell)
    {
        const int PROBES = 6;
        for (int j = 0; j < PROBES; j++)
            for (int k = 0; k < PROBES; k++)
                if (f.Opaque(Probe(cx, k), Probe(cy, j))) return true;
        return false;

        int Probe(int c, int i) => (int)MathF.Floor((c - 0.3f + 0.32f * i) * cell);
    }

    // Random colours: of the fire all but the darkest.
    static Color32 Hot() => FIRE[SharedRandom.Range(0, 3)];
    static Color32 Ash() => ASH[SharedRandom.Range(0, ASH.Length)];
}
