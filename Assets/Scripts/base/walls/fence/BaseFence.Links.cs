namespace Tarnwel;

// The footing (base, plinth) and pylons of a link of the fence, as they come out of the ground. Slow is the seconds in one unit
// of phase.
public sealed partial class BaseFence
{
    const int ORDER_PLINTH = Entity.ORDER_FENCE + 1;

    /// <summary>Height of the footing in pixels.</summary>
    const int PLINTH_H = 9;

    /// <summary>Height in pixels at which a pylon's foot stands.</summary>
    const int PYLON_Y = 8;

    /// <summary>Pixels below that height at which a pylon begins to rise.</summary>
    const int PYLON_SINKS = 47;

    /// <summary>Pixels from a link's start, and from the fence's end, to the middle of the pylon there.</summary>
    const float PYLON_MIDDLE = 4.5f, END_MIDDLE = 3.5f;

    /// <summary>Pixels from a link's start to the column of its pylon that decides whether a gap hides the pylon.</summary>
    const int PYLON_COLUMN = 4;

    /// <summary>Width in pixels of the footing under the last pylon.</summary>
    const int PYLON_FOOT = 8;

    /// <summary>In units of phase: from one fragment's start to the next, and how long a fragment and a pylon rise.</summary>
    const float FRAG_LAG = 0.035f, FRAG_RISE = 0.12f, PYLON_RISE = 0.22f;

    /// <summary>Phases at which a link's pylon starts to rise, raises dust, and at which its strands start to grow.</summary>
    const float PYLON_FROM = 0.1f, DUST_AT = 0.24f, STRANDS_FROM = 0.3f;

    /// <summary>Phases between which the current flashes at a new pylon.</summary>
    const float FLASH_FROM = 0.44f, FLASH_TO = 0.6f;

    /// <summary>Phases between which the current also throws sparks there.</summary>
    const float SPARK_FROM = 0.46f, SPARK_TO = 0.56f;

    internal sealed partial class Seg
    {
        /// <summary>The link's pylon, and the one at the fence's end with the footing under it.</summary>
        public SpriteRenderer Pylon, End, EndBase;

        /// <summary>The fragments, and the second piece of each that a gap has split.</summary>
        public readonly SpriteRenderer[] Frags = new SpriteRenderer[FRAGS], FragsB = new SpriteRenderer[FRAGS];

        /// <summary>Pictures of the strands: from the pylon before to this link's, and from there to the fence's end.</summary>
        public readonly Bake Run = new(), EndRun = new();

        /// <summary>The values for which the link's pictures were last placed.</summary>
        public (int Stamp, float Home, float Slow, float Phase, float EndT, Vector4 FragT, Vector4 FragW) Placed;
    }

    Seg Make(int index)
    {
        var seg = new Seg(index) { Pylon = Pylon(index + 1), End = Pylon(index), EndBase = Plinth(FRAGS * (index + 1)) };
        for (int i = 0; i < FRAGS; i++) seg.Frags[i] = Plinth(FRAGS * index + i);
        return seg;
    }

    SpriteRenderer Pylon(int frame) =>
        Layer("fence_pylon", Entity.ORDER_FENCE, pylon[Maths.Repeat(frame, Math.Min(pylon.Length, 2))]);
    SpriteRenderer Plinth(int frame) => Layer("fence_base", ORDER_PLINTH, plinth[Maths.Repeat(frame, plinth.Length)]);
    SpriteRenderer Layer(string name, int order, Sprite sprite) =>
        Object.AddSprite(name, World.LitMaterial, order, sprite, shown: false);

    static void Kill(Seg seg)
    {
        SpriteRenderer[] body = [seg.Pylon, seg.End, seg.EndBase, .. seg.Frags, .. seg.FragsB];
        foreach (var layer in body.Concat(seg.Run.List).Concat(seg.EndRun.List)) layer?.Object.Discard();
    }

    void Draw(Side side, Seg seg)
    {
        float phase = seg.Phase, x = side.WorldX(seg.Start + PYLON_MIDDLE);
        bool hidden = side.Hides(seg.Start + PYLON_COLUMN);
        var state =
            (side.CutStamp, side.Home, Slow, Math.Min(phase, 1), seg.EndT, new Vector4(seg.FragT), new Vector4(seg.FragW));
        if (seg.Placed != state)
        {
            seg.Placed = state;
            for (int i = 0; i < FRAGS; i++) PlaceFragment(side, seg, i);
            Stand(seg.Pylon, x, hidden ? 0 : phase - PYLON_FROM);
            PlaceEnd(side, seg);
        }
        if (!seg.Falling && !seg.Dusted && phase >= DUST_AT)
        {
            seg.Dusted = true;
            if (!hidden) RaiseDust(x);
        }
        if (Painter.I == null) return;
        DrawEndStrands(side, seg, hidden);
        if (seg.Index > 0) DrawLinkStrands(side, seg, hidden);
        if (!hidden && !seg.Falling)
            Flash(side, x, glow: phase is > FLASH_FROM and < FLASH_TO,
                spark: phase is > SPARK_FROM and < SPARK_TO && seg.Index > 0);
    }

    void PlaceFragment(Side side, Seg seg, int i)
    {
        float from = seg.Start + FRAG * i, phase = seg.FragT[i] / Slow - FRAG_LAG * i;
        var (first, second) = Pieces(side, from, from + seg.FragW[i]);
        PlaceBase(side, seg.Frags[i], first, phase);
        if (second.Y > second.X) seg.FragsB[i] ??= Plinth(FRAGS * seg.Index + i + 1);
        if (seg.FragsB[i] != null) PlaceBase(side, seg.FragsB[i], second, phase);
    }

    static void PlaceEnd(Side side, Seg seg)
    {
        float phase = seg.EndT / Slow;
        PlaceBase(side, seg.EndBase, Pieces(side, seg.EndAt, seg.EndAt + PYLON_FOOT).First, phase - END_BASE);
        Stand(seg.End, side.WorldX(seg.EndAt + END_MIDDLE), phase - END_RISE);
    }

    /// <summary>Returns what the gaps leave of a stretch of footing: up to two pieces, each from its X to its Y.</summary>
    static (Vector2 First, Vector2 Second) Pieces(Side side, float a, float b)
    {
        foreach (var gap in side.Gaps)
        {
            if (a >= gap.HoleB || b <= gap.HoleA) continue;
            if (a < gap.HoleA && b > gap.HoleB) return (new(a, gap.HoleA), new(gap.HoleB, b));
            if (a < gap.HoleA) b = gap.HoleA;
            else a = gap.HoleB;
        }
        return (new(a, b), default);
    }

    /// <param name="phase">Phase since the footing began to rise.</param>
    static void PlaceBase(Side side, SpriteRenderer layer, Vector2 piece, float phase)
    {
        layer.Enabled = phase > 0 && piece.Y - piece.X >= 1;
        if (!layer.Enabled) return;
        (layer.TiledSize, layer.FlipX) = (new(piece.Y - piece.X, PLINTH_H), side.Dir < 0);
        float sunk = Maths.Round(PLINTH_H * (1 - Ease.OutBack(phase / FRAG_RISE, 2.2f)));
        layer.Object.Position = new(side.WorldX((piece.X + piece.Y) / 2), -sunk);
    }

    /// <summary>Places a pylon or post, as far as it has come out of the ground.</summary>
    /// <param name="phase">Phase since the pole began to rise.</param>
    static void Stand(SpriteRenderer pole, float x, float phase)
    {
        pole.Enabled = phase > 0;
        var at = new Vector2(x, PYLON_Y - Maths.Round(PYLON_SINKS * (1 - Ease.OutBack(phase / PYLON_RISE, 2))));
        if (pole.Enabled && pole.Object.Position != at) pole.Object.Position = at;
    }

    void RaiseDust(float x)
    {
        for (int dir = -1; dir <= 1; dir += 2) w.DragDust(new(x, 0), dir, strength: 0.25f);
    }
}
