namespace Tarnwel;

// Draws the ribbons from the leftmost to the rightmost place that a camera sees.
public sealed partial class PollenRibbons
{
    /// <summary>Pixels drawn beyond the view's sides.</summary>
    const float MARGIN = 24;

    /// <summary>The widest stretch, in pixels, that is drawn.</summary>
    const float VIEW_MAX = 4096;

    /// <summary>
    /// Pixels below and above the ribbons' level within which a view must reach to show them. Above, their aurora's height is added.
    /// </summary>
    const float SEEN_BELOW = 200, SEEN_ABOVE = 260;

    /// <summary>Pixel columns for which a ribbon's shape can be tabulated: VIEW_MAX and a MARGIN on each side must fit.</summary>
    const int TAB_MAX = 4160;

    /// <summary>
    /// A sinking mote starts FALL_FROM pixels below its place, and snaps back after FALL_FOR seconds of the motes' clock.
    /// </summary>
    const float FALL_FROM = 4, FALL_FOR = 5;

    /// <summary>Strands of which a ribbon is twisted, and turns that each makes within a tile.</summary>
    const int STRANDS = 3, TURNS = 4;

    /// <summary>
    /// Shares of half the ribbon's thickness: how far a strand swings from the mid line, and how far its motes lie beside it.
    /// </summary>
    const float TWIST = 0.78f, SPREAD = 0.16f;

    /// <summary>Pixels by which the twist of each ribbon is shifted against that of the ribbon above it.</summary>
    const float APART = 90;

    /// <summary>Colour that is mixed into the motes', and its share, from a strand at the back to one in front.</summary>
    static readonly (Color To, float Share)[] SHADES =
    [
        (new Color32(58, 24, 88), 0.66f), (new Color32(58, 24, 88), 0.36f), (default, 0), (new Color32(255, 226, 246), 0.5f),
    ];

    /// <summary>For each pixel column of the pattern and each strand: its place across the ribbon, and its shade.</summary>
    static readonly (float Off, int Shade)[] TWISTED = [.. Enumerable.Range(0, (int)TILE * STRANDS).Select(static i =>
    {
        float turn = 2 * Maths.PI * (TURNS * (i / STRANDS) / TILE + i % STRANDS / (float)STRANDS);
        return (TWIST * Maths.Sin(turn), (int)((Maths.Cos(turn) + 1) * 0.499f * SHADES.Length));
    })];

    /// <summary>One ribbon's mid line and half thickness in each pixel column of the stretch.</summary>
    readonly float[] midTable = new float[TAB_MAX], halfTable = new float[TAB_MAX];

    /// <summary>Colours of motes that don't twinkle: of the halo by tone, and of the mote by tone and shade.</summary>
    readonly Color32[] steadyHalo = new Color32[MonsterPollen.Tones];
    readonly Color32[] steadyBody = new Color32[MonsterPollen.Tones * SHADES.Length];

    /// <param name="active">Number of motes that each ribbon has now.</param>
    void Draw(int active, float dt)
    {
        dots.Begin();
        halos.Begin();
        // Smoke still hangs in the view after the last ribbon has burnt, so fx gets the whole span even then.
        if (!SeenSpan(out float lo, out float hi)) fx.Begin(0, 0);
        else if (Array.IndexOf(dead, false) < 0) fx.Begin(Maths.FloorInt(lo - MARGIN), Maths.CeilInt(hi + MARGIN));
        else DrawSpan(Maths.FloorInt(lo - MARGIN), Math.Min(Maths.CeilInt(hi - lo + 2 * MARGIN) + 2, TAB_MAX - 1), active, dt);
        dots.End();
        halos.End();
    }

    bool SeenSpan(out float lo, out float hi)
    {
        (lo, hi) = (float.MaxValue, float.MinValue);
        if (World.I.Alive() is not { } world) return false;
        float level = platform.DeckY + Lift;
        for (int i = 0; i < (Eyes?.Count ?? (world.ViewsSplit ? 2 : 1)); i++)
        {
            if ((Eyes != null ? Eyes[i] : world.ViewCamera(i)).Alive() is not { } eye) continue;
            var at = eye.Object.Position;
            if (at.Y + eye.HalfHeight < level - SEEN_BELOW) continue;
            if (at.Y - eye.HalfHeight > level + SEEN_ABOVE + Cfg.blightAuroraHeight) continue;
            lo = Math.Min(lo, at.X - eye.HalfWidth);
            hi = Math.Max(hi, at.X + eye.HalfWidth);
        }
        if (hi < lo) return false;
        hi = Math.Min(hi, lo + VIEW_MAX);
        return true;
    }

    void DrawSpan(int x0, int columns, int active, float dt)
    {
        fx.Begin(x0, x0 + columns);
        DrawFire(x0 - FRONT_R, x0 + columns + FRONT_R, dt);
        for (int tone = 0; tone < steadyHalo.Length; tone++)
        {
            MonsterPollen.Look(tone, twinkle: 0, phase: 0, t, out steadyHalo[tone], out var body);
            for (int shade = 0; shade < SHADES.Length; shade++) steadyBody[tone * SHADES.Length + shade] = Shaded(body, shade);
        }
        for (int k = 0; k < COUNT; k++)
            if (!dead[k]) DrawRibbon(k, x0, columns, active);
    }

    void DrawRibbon(int k, int x0, int columns, int active)
    {
        for (int j = 0; j <= columns; j++) (midTable[j], halfTable[j]) = (Center(k, x0 + j), Half(k, x0 + j));
        var all = grains.Result;
        float start = originX - Drift - x0;
        for (int i = k * PER_MAX; i < k * PER_MAX + active; i++)
        {
            // Some of the motes that a rocket pushes are hidden until the time back[i].
            if (back[i] >= 0) continue;
            float along = all[i].Start + all[i].Speed * mt;
            var strand = TWISTED[(int)Maths.Repeat(along + APART * k, TILE) * STRANDS + i % STRANDS];
            for (float column = Maths.Repeat(start + along, TILE); column < columns; column += TILE)
                DrawMote(k, i, all[i], strand, x0 + column, column);
        }
    }

    void DrawMote(int k, int i, in Grain grain, (float Off, int Shade) strand, float restX, float column)
    {
        float age = burnT[k] < 0 ? -1 : t - (burnT[k] + Math.Abs(restX - burnX[k]) / FIRE_V + grain.Jitter);
        if (age >= FIRE_LIFE) return;
        int j = (int)column;
        float mid = Maths.Lerp(midTable[j], midTable[j + 1], column - j);
        float half = Maths.Lerp(halfTable[j], halfTable[j + 1], column - j);
        float sunk = grain.Sinks ? FALL_FROM + grain.SinkSpeed * Maths.Repeat(mt + grain.SinkPhase, FALL_FOR) : 0;
        var at = new Vector2(restX + dx[i], mid + half * (strand.Off + SPREAD * grain.Across) - sunk + dy[i]);
        if (age >= 0)
        {
            DrawBurning(grain, at, age / FIRE_LIFE);
            return;
        }
        if (rocket != null) Push(i, restX, mid - half, ref at);
        DrawWhole(grain, at, strand.Shade);
    }

    static Color Shaded(Color body, int shade) => Color.Lerp(body, SHADES[shade].To, SHADES[shade].Share);

    void DrawWhole(in Grain grain, Vector2 at, int shade)
    {
        Color32 halo = steadyHalo[grain.Tone], body = steadyBody[grain.Tone * SHADES.Length + shade];
        if (grain.TwinkleRate > 0)
        {
            MonsterPollen.Look(grain.Tone, grain.TwinkleRate, grain.TwinklePhase, t, out halo, out var lit);
            body = Shaded(lit, shade);
        }
        bool haloed = grain.Big || grain.TwinkleRate > 0;
        // No mote shows above the deck's floor: Below mirrors those that would.
        float size = grain.Big ? 2 : 1, y = Math.Min(Below(at.Y), Ceiling + (haloed ? 0 : 1) - size);
        if (haloed)
        {
            halos.Put(at.X - 1, y, size + 2, size, halo);
            halos.Put(at.X, y - 1, size, size + 2, halo);
        }
        dots.Put(at.X, y, size, size, body);
        fx.Glow(at.X, y);
    }
}
