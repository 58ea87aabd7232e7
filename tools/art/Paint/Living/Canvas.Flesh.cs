namespace Tarnwel.Art;

// Living things: parts that grow out of each other, and faces.
sealed partial class Canvas
{
    /// <summary>
    /// Direction towards the light that falls on living things. It is a little higher than the key light, so that faces which look
    /// to the right still get some.
    /// </summary>
    static readonly Vector3 Sky = Vector3.Normalize(new(-.38f, .72f, .58f));

    /// <summary>Value of "seamless" for a part that grows out of nothing: line and shadow run all around it.</summary>
    public const float Unrooted = -99;

    /// <summary>Paints a part over those that were painted before, and lays its dark line and its shadow on them.</summary>
    /// <param name="seamless">
    /// Pixels from the part's root over which it has no line and no shadow, so that it grows out of what is below without a seam.
    /// </param>
    public void Grow(Mass mass, Skin skin, float seamless = Unrooted, Relief relief = Relief.Strong)
    {
        // The part has a grid of its own, with a margin: cell i lies at (left + i % w, low + i / w).
        int left = (int)mass.Min.X - 5, low = (int)mass.Min.Y - 6, w = (int)mass.Max.X + 6 - left, h = (int)mass.Max.Y + 6 - low;
        var dabs = new Dab[w * h];
        var tone = new int[w * h];    // 0 where the part isn't
        var free = new bool[w * h];   // beyond the root, where the part has a line and a shadow
        for (int i = 3 * w; i < tone.Length - 3 * w; i++)
        {
            // No skin is painted more than two pixels beyond the body.
            if (i % w < 2 || i % w > w - 3 || mass.SpotAt(new(left + i % w + .5f, low + i / w + .5f)) is not { Gap: < 2 } s)
                continue;
            var normal = Vector3.Normalize(new(s.Facing, MathF.Sqrt(Math.Max(0, 1 - s.Facing.LengthSquared()))));
            float light = Vector3.Dot(normal, Sky);
            var d = dabs[i] = skin.DabAt(s, light);
            if (s.Gap > d.Swell) continue;
            tone[i] = d.Light < .24f ? Tone.Shadow : d.Light < .68f ? Tone.Base : d.Light < .95f ? Tone.Lit : Tone.High;
            if (d.Wet) tone[i] = light > .95f ? Tone.Edge : Math.Min(tone[i], Tone.Lit);

            bool litByGround = tone[i] == Tone.Shadow && light < -.2f && s.Girth > 3.5f && d.Ramp.Solid;
            // Dim's base is warmer and a little lighter than this shadow.
            if (litByGround) (dabs[i].Ramp, tone[i]) = (d.Ramp.Dim, Tone.Base);

            free[i] = s.Place.X > seamless;
            bool rooted = s.Place.X < seamless - s.Girth;
            if (rooted && Index(left + i % w, low + i / w) is >= 0 and var at && ramps[at] == d.Ramp)
                (dabs[i].Ramp, tone[i]) = (d.Ramp, Math.Max(Tone.Shadow, (int)tones[at]));
        }
        Smooth(dabs, tone, w);

        for (int i = w; i < tone.Length - w; i++)
        {
            int x = left + i % w, y = low + i / w;
            bool Casts(int step) => i + step < tone.Length && tone[i + step] > 0 && free[i + step];
            if (tone[i] > 0)
            {
                // A pixel of the part; between two patches of its skin runs a groove.
                var d = dabs[i];
                bool Over(int k) => tone[k] > 0 && dabs[k].Ramp == d.Ramp && dabs[k].Patch > d.Patch;
                bool groove = Over(i - 1) || Over(i + 1) || Over(i - w) || Over(i + w);
                Dot(x, y, groove ? d.Groove ?? d.Ramp : d.Ramp, groove ? Math.Min(tone[i], Tone.Lit) : tone[i]);
                if (groove && d.Groove == null) Darken(x, y, crease: true);
            }
            else if (relief == Relief.None) continue;
            else if (Casts(-1) || Casts(w) || Casts(1) || Casts(-w))
            {
                // The line around the part, darkest below it and to its right.
                if (relief == Relief.Soft) Darken(x, y, crease: true);
                else if (Index(x, y) is >= 0 and var at && ramps[at] is { Solid: true } below)
                    (ramps[at], tones[at]) = (below.Dim, (byte)Math.Min(tones[at], Casts(w) || Casts(-1) ? 0 : 1));
            }
            else if (relief == Relief.Strong && (Casts(2 * w) || Casts(2 * w - 1) || Casts(3 * w - 1)))
                Darken(x, y, crease: false);
        }
    }

    /// <summary>
    /// Takes away single pixels that stick out of a part's outline. A pixel that touches none of its own colour takes the one
    /// that most of its neighbours have. Glints stay.
    /// </summary>
    /// <param name="w">Width of the part's grid.</param>
    static void Smooth(Dab[] dabs, int[] tone, int w)
    {
        int[] around = [-1, w, 1, -w];   // steps to the left, up, to the right and down
        for (int i = 0; i < tone.Length; i++)
        {
            if (tone[i] is 0 or Tone.Edge) continue;
            if (SticksOut(i, w, 1) || SticksOut(i, -w, 1) || SticksOut(i, 1, w) || SticksOut(i, -1, w))
            {
                tone[i] = 0;
                continue;
            }
            if (Neighbours(i, like: i) > 0) continue;
            int best = i, most = 0;
            foreach (int step in around)
            {
                int count = tone[i + step] > 0 ? Neighbours(i, like: i + step) : 0;
                if (count > most) (best, most) = (i + step, count);
            }
            (tone[i], dabs[i].Ramp) = (tone[best], dabs[best].Ramp);
        }

        // Whether a pixel stands alone on a straight edge. "up" is the step away from the edge, "along" one that follows it.
        bool SticksOut(int i, int up, int along)
        {
            bool alone = tone[i + up] == 0 && tone[i - along] == 0 && tone[i + along] == 0;
            int edge = i - up;
            return alone && tone[edge - 2 * along] > 0 && tone[edge - along] > 0
                && tone[edge + along] > 0 && tone[edge + 2 * along] > 0;
        }

        // How many of the four neighbours of pixel i have the colour of the pixel "like".
        int Neighbours(int i, int like)
        {
            int count = 0;
            foreach (int step in around)
                if (tone[i + step] == tone[like] && dabs[i + step].Ramp == dabs[like].Ramp) count++;
            return count;
        }
    }

    /// <summary>Makes a pixel one tone darker; in a crease, even the darkest tone gets darker.</summary>
    void Darken(int x, int y, bool crease)
    {
        if (Index(x, y) is not (>= 0 and var i) || ramps[i] is not { Solid: true } ramp) return;
        if (tones[i] > Tone.Shadow) tones[i] = (byte)Math.Min(tones[i] - 1, Tone.Lit);
        else if (crease) ramps[i] = ramp.Dim;
    }

    /// <summary>A curved line one pixel wide, without doubled corners: lips, feelers, whiskers.</summary>
    public void Stroke(Ramp ramp, int tone, params (float X, float Y)[] knots)
    {
        var line = Mass.Curve([.. knots.Select(k => new Vector3(k.X, k.Y, 0))], closed: false);
        List<(int X, int Y)> cells = [];
        for (int i = 0; i <= (line.Length - 1) * 32; i++)
        {
            var p = Vector3.Lerp(line[i / 32], line[Math.Min(i / 32 + 1, line.Length - 1)], i % 32 / 32f);
            var cell = (X: (int)MathF.Round(p.X), Y: (int)MathF.Round(p.Y));
            if (cells is [.., var back, _] && Math.Abs(back.X - cell.X) < 2 && Math.Abs(back.Y - cell.Y) < 2) cells[^1] = cell;
            else if (cells is not [.., var last] || last != cell) cells.Add(cell);
        }
        foreach (var (x, y) in cells) Dot(x, y, ramp, tone);
    }

    /// <summary>A black eye with an ember in it; only a large ember has room for a pupil.</summary>
    /// <param name="r">Radius of the eye.</param>
    /// <param name="ember">Radius of its glowing middle.</param>
    /// <param name="lid">Share of the eye that the upper lid covers, which makes it sleepy.</param>
    /// <param name="slant">
    /// Pixels by which the lid's edge falls per pixel to the right. Who looks to the right is angry above 0 and sad below.
    /// </param>
    /// <param name="pupil">The pupil's two radii; (0, 0) for no pupil.</param>
    public void Eye(float x, float y, float r, float ember, float lid = 0, float slant = 0, Vector2 pupil = default)
    {
        var look = new Vector2(MathF.Floor(x + (r - ember) * .3f), MathF.Floor(y - lid * 2)) + new Vector2(.5f);
        for (int row = (int)(y - r) - 1; row <= y + r; row++)
            for (int column = (int)(x - r) - 1; column <= x + r; column++)
            {
                Vector2 d = new(column + .5f - x, row + .5f - y), e = new Vector2(column + .5f, row + .5f) - look;
                float under = r * (1 - 2 * lid) - d.Y - slant * d.X;
                if (d.Length() > r || under < 0) continue;
                if (e.Length() > ember || under < 1 || (e / pupil).Length() < 1) Dot(column, row, Ramp.Violet, Tone.Outline);
                else Dot(column, row, Ramp.Maw, e.Y < -ember * .45f ? Tone.Lit : Tone.Base);
            }
        Dot(look.X - MathF.Round(ember * .45f), look.Y + (lid > .15f ? 0 : MathF.Round(ember * .45f)), Ramp.Maw, Tone.Edge);
        Glow(x, y, .25f);
    }

    /// <summary>An open mouth: dark, so that the teeth stand out, and shining from the throat at x and y.</summary>
    /// <param name="reach">Pixels from the throat over which the shine fades.</param>
    public void Maw(Mass mouth, float x, float y, float reach)
    {
        for (int row = (int)mouth.Min.Y - 2; row <= mouth.Max.Y + 1; row++)
            for (int column = (int)mouth.Min.X - 2; column <= mouth.Max.X + 1; column++)
            {
                var p = new Vector2(column + .5f, row + .5f);
                if (mouth.SpotAt(p).Gap is <= 0 and var gap)
                    Dot(column, row, Ramp.Maw, gap > -.8f ? Tone.Outline
                        : 3 - (int)(float.Hypot(p.X - x, (p.Y - y) * 1.5f) / reach * 2));
            }
        Glow(x, y, .35f);
    }

    /// <summary>Teeth from left to right, one for each length: hanging where it is below 0, standing where it is above.</summary>
    /// <param name="step">Pixels from one tooth to the next.</param>
    /// <param name="slope">Pixels by which the row of teeth rises per pixel to the right.</param>
    public void Teeth(float x, float y, float step, float slope, params int[] lengths)
    {
        for (int i = 0; i < lengths.Length; i++)
            for (int k = 0, length = Math.Abs(lengths[i]); k < length; k++)
            {
                float column = x + i * step, row = y + MathF.Round(i * step * slope) + k * Math.Sign(lengths[i]);
                Dot(column, row, CreatureRamps.Pale, Tone.High);
                if (k < length - 1 && step > 2) Dot(column + 1, row, CreatureRamps.Pale, Tone.Base);
            }
    }

    /// <summary>
    /// A face whose pixels are set by hand, top row first: # is ink, 1 to 5 are pale, m p P * go from dark to white-hot pink. Its
    /// lower left corner lies at x and y.
    /// </summary>
    public void Face(int x, int y, params string[] rows)
    {
        ToneRows(new(x, y), CreatureRamps.Pale, rows);
        for (int r = 0; r < rows.Length; r++)
            for (int i = 0; i < rows[r].Length; i++)
                if ("#mpP*".IndexOf(rows[r][i]) is >= 0 and var tone)
                    Dot(x + i, y + rows.Length - 1 - r, tone == 0 ? Ramp.Violet : Ramp.Maw, tone);
        Glow(x + rows[0].Length / 2f, y + rows.Length / 2f, .2f);
    }

    /// <summary>The pink light that a creature throws on itself in the art tool's scenes.</summary>
    public void Glow(float x, float y, float lightScale) =>
        Lamps.Add(new(new(x, y), Ramp.Maw[Tone.Lit], lightScale, Power: .35f));
}
