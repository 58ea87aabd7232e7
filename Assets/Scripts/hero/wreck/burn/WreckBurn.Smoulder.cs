namespace Tarnwel;

// What becomes of each pixel of the dying hull and its arm, and when.
public sealed partial class WreckBurn
{
    /// <summary>Radii in pixels around the cabin's middle: what is blown out besides the glass, and what glows afterwards.</summary>
    const float BLAST_R = 10.5f, NEAR_R = 12.7f;

    /// <summary>Number of cracks, and of the steps in which each grows.</summary>
    const int DEATH_CRACKS = 6, DEATH_CRACK_STEPS = 30;

    /// <summary>Factor on Smoulder: with it the last pixels too catch fire before the blast, and begin to char.</summary>
    const float KINDLE_HASTE = 1.12f;

    /// <summary>Shares of the smouldering in which a pixel burns brightly before it glimmers, and in which it chars.</summary>
    const float BRIGHT_SHARE = 0.1f, CHAR_SHARE = 0.22f;

    /// <summary>Share of the hull's height that has crumbled away when Crumble reaches 1. It runs on for the rest.</summary>
    const float DROPPED_AT_ONE = 0.6f;

    /// <summary>The middle of the cabin's glass, in the hull's pixels.</summary>
    Vector2 cab;

    /// <summary>For each pixel of the hull: whether it is glass, is blown out, and glows after the blast.</summary>
    bool[] glassAt, blown, near;

    /// <summary>For each pixel of the hull, 0 to 1: when the smouldering comes to it, and when a crack does (−1 for never).</summary>
    float[] kindlesAt, crack;

    /// <summary>Two fields of noise between which the hull's glow sways, and one for the arm's.</summary>
    float[] noiseA, noiseB, armGlow;

    /// <summary>The hull's highest painted row in each column, −1 in an empty one; and the highest of all.</summary>
    int[] topRow;
    int inkTop;

    /// <summary>Returns how long ago a pixel caught fire, as a share of the whole smouldering's time; below 0 before.</summary>
    float SinceKindled(int i) => KINDLE_HASTE * Smoulder - kindlesAt[i];

    static T[] Field<T>(Picture over, Func<Vector2, T> at) =>
        [.. Enumerable.Range(0, over.Px.Length).Select(i => at(over.Place(i)))];

    /// <param name="scale">Steps of the noise for each pixel: the larger, the finer the pattern.</param>
    /// <param name="dx">With dy, the part of the endless noise that is used.</param>
    static float Noise(Vector2 px, float scale, float dx, float dy) => Maths.Perlin(px.X * scale + dx, px.Y * scale + dy);

    static int[] TopRows(Picture of) =>
        [.. Enumerable.Range(0, of.W).Select(x => Enumerable.Range(0, of.H).LastOrDefault(y => of.Opaque(x, y), -1))];

    void PlanDeath()
    {
        var src = hull.Src;
        // Where in the noise this wreck's patterns lie, so that no two wrecks burn alike.
        float s = Vary(0, 100);
        topRow = TopRows(src);
        inkTop = topRow.Max();
        Vector2[] panes = [.. Enumerable.Range(0, glassAt.Length).Where(i => glassAt[i]).Select(src.Place)];
        cab = panes.Length > 0 ? panes.Aggregate(Vector2.Add) / panes.Length : new(0.55f * src.W, 0.75f * inkTop);
        (noiseA, noiseB) = (Field(src, px => Noise(px, 0.25f, s, 0)), Field(src, px => Noise(px, 0.25f, 0, s + 20)));
        PlanBlast();
        PlanSmoulder(s);
        PlanCracks(new(Maths.RoundInt(1000 * s)));
        PlanCrumbling(hull, s, 40);
        if (armPiece == null) return;
        armGlow = Field(armPiece.Src, px => Noise(px, 0.25f, s + 7, 0));
        PlanCrumbling(armPiece, 0, s);
    }

    void PlanBlast()
    {
        // Pixels from the cabin, a little more or less from one pixel to the next, so that the hole has a ragged edge.
        var far = Field(hull.Src, px =>
            1.2f * Maths.Sin(1.3f * px.Y + 1.9f * px.X) + ((px - cab) * new Vector2(1, 1.2f)).Length());
        blown = [.. far.Select((d, i) => hull.Src.Px[i].A > 0 && (d < BLAST_R || glassAt[i]))];
        near = [.. far.Select(static d => d < NEAR_R)];
    }

    void PlanSmoulder(float s)
    {
        // Without holes all pixels count as equally far.
        var far = Field(hull.Src, px => holes.Count == 0 ? 99 : Math.Max(holes.Min(hole => HoleDist(hole, px) - hole.R), 0));
        float farthest = far.Where((_, i) => hull.Src.Px[i].A > 0).Append(1).Max();
        kindlesAt = [.. far.Select((d, i) => 0.9f * d / farthest + 0.1f * Noise(hull.Src.Place(i), 1 / 3f, s, 60))];
    }

    /// <summary>Plans a fan of cracks that runs down and sideways from the cabin.</summary>
    void PlanCracks(Random rnd)
    {
        crack = Field(hull.Src, static _ => -1f);
        for (int line = 0; line < DEATH_CRACKS; line++)
        {
            var (at, angle) = (cab - new Vector2(0, 2), -Maths.PI * (0.15f + 0.14f * line) + 0.4f * (rnd.NextSingle() - 0.5f));
            for (int step = 0; step < DEATH_CRACK_STEPS; step++)
            {
                angle += rnd.NextSingle() - 0.5f;
                at += Maths.Direction(angle) * new Vector2(1.1f, 0.8f);
                if (hull.Src.InkAt(at) is >= 0 and var i && crack[i] < 0) crack[i] = (float)step / DEATH_CRACK_STEPS;
            }
        }
    }

    /// <summary>Plans when each pixel crumbles: from the highest painted row down, a little unevenly.</summary>
    /// <param name="dx">With dy, where in the noise the piece lies, so that no two crumble alike.</param>
    static void PlanCrumbling(Piece piece, float dx, float dy)
    {
        float top = Math.Max(TopRows(piece.Src).Max(), 1);
        Field(piece.Src, px => 0.15f * Noise(px, 0.5f, dx, dy) + 0.85f * (top - px.Y) / top).CopyTo(piece.Order, 0);
    }

    /// <summary>Lets a pixel crumble away if its turn has come; returns whether it has.</summary>
    static bool DropPixel(Piece piece, int i, float crumble) =>
        piece.Gone[i] = crumble > 0 && DROPPED_AT_ONE * crumble > piece.Order[i];

    void PaintDeath()
    {
        float heat = Heat, crumble = Crumble, smoulder = Smoulder, sway = 0.5f + 0.5f * Maths.Sin(2.3f * deathT);
        hull.Clear();
        for (int i = 0; i < dmg.Length; i++)
        {
            if (hull.Src.Px[i].A == 0 || hull.Gone[i] || boomed && blown[i]) continue;
            if (DropPixel(hull, i, crumble)) ShedAsh(i, heat);
            else if (glassAt[i]) hull.Out[i] = Color.Lerp(DamagedColor(i), SMOKED_GLASS, 0.65f * smoulder);
            else PaintMetal(i, heat, smoulder, Maths.Lerp(noiseA[i], noiseB[i], sway));
        }
        hull.Apply();
    }

    void ShedAsh(int i, float heat)
    {
        if (!SharedRandom.Chance(0.4f)) return;
        bool hot = heat > 0.2f;
        var color = hot && SharedRandom.Chance(0.5f) ? Ember(0.4f * heat) : AnyAsh;
        Emit(HULL_ASH with { Unlit = hot }, hull.ToWorld(i), color, AshDrift);
    }

    /// <summary>
    /// Paints a pixel of metal. A bright front leaves it charred and glimmering; the rims of holes, cracks and the blast's edge
    /// glow more.
    /// </summary>
    void PaintMetal(int i, float heat, float smoulder, float noise)
    {
        // shade picks the ember's colour, from dull red to white; glow is how strongly the pixel shines in the dark.
        float since = boomed ? 1 : SinceKindled(i);
        float glimmer = since < BRIGHT_SHARE ? 1 : 1.2f * Math.Max(0, (noise - 0.45f) / 0.55f);
        float glow = since <= 0 ? 0 : heat * glimmer, shade = glow;
        if (glow < 0.18f) glow = 0;
        if (heat > 0.05f && heat > glow && rim[i]) (shade, glow) = (0.8f * heat, heat);
        if (heat > 0.05f && crack[i] >= 0 && crack[i] < smoulder)
            (shade, glow) = (0.6f + 0.4f * Maths.Sin(11 * deathT + i % hull.Src.W), Math.Min(1.2f * heat, 1));
        if (boomed && near[i] && heat > glow) (shade, glow) = (heat, 1.3f * heat);
        hull.Out[i] = Color.Lerp(DamagedColor(i), CHAR, 0.88f * Math.Min(since / CHAR_SHARE, 1));
        hull.GlowOut[i] = Glow(Ember(shade), glow);
    }

    void PaintArmDeath()
    {
        if (armPiece is not { } piece) return;
        // The arm is charred a little at once, and almost black when the blast comes.
        float heat = Heat, crumble = Crumble, charred = 0.5f * Smoulder + 0.4f * Math.Min(Smoulder + 0.3f, 1);
        piece.T.Position = piece.T.Position with { Y = armBaseY - ARM_SINK * Ease.Smooth(crumble) };
        piece.Clear();
        for (int i = 0; i < armGlow.Length; i++)
        {
            if (piece.Src.Px[i].A == 0 || piece.Gone[i]) continue;
            if (DropPixel(piece, i, crumble))
            {
                if (SharedRandom.Chance(0.35f)) Emit(ARM_ASH, piece.ToWorld(i), AnyAsh, AshDrift);
                continue;
            }
            float glow = 2 * (armGlow[i] - 0.5f) * heat * (0.8f + 0.2f * Maths.Sin(3 * deathT + 0.3f * (i % piece.Src.W)));
            piece.Out[i] = Color.Lerp(piece.Src.Px[i], CHAR, charred);
            if (glow > 0.15f) piece.GlowOut[i] = Glow(Ember(glow), glow);
        }
        piece.Apply();
    }
}
