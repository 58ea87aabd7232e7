using System.Runtime.InteropServices;
using static Tarnwel.WeedArt;

namespace Tarnwel;

// How the pieces that a burst weed throws fall and stain the ground. "bits" is the canvas on which they are painted. They move
// in steps of their own, and cost nothing once they all lie.
public sealed partial class Weed
{
    /// <summary>Seconds of a step; gravity in pixels per second squared; exponential decay of the sideways speed per second.</summary>
    const float BIT_STEP = 0.035f, BIT_GRAVITY = 230, BIT_DRAG = 0.6f;

    /// <summary>Height in pixels at which a bit lies, and pixels per second of fall from which flesh and maw bounce.</summary>
    const float BIT_FLOOR = 0.5f, BOUNCES_FROM = 40;

    /// <summary>Factors on the speed, sideways and upwards, of a bit that bounces.</summary>
    static readonly Vector2 BOUNCE = new(0.6f, -0.35f);
    static readonly Color32 GULLET = new(30, 4, 22), TEETH = new(240, 228, 206);

    /// <summary>Colours of the juice on the ground, one for each column of the bits' canvas.</summary>
    readonly Color32[] splats = new Color32[BITS_W];

    /// <summary>Seconds not yet simulated.</summary>
    float bitsAcc;

    /// <summary>bitsQuiet: only a stain is left of the weed, and no bit moves. mawDown: the maw has hit the ground.</summary>
    bool bitsQuiet, mawDown;

    void BitsStep(float dt)
    {
        if (bitsQuiet) return;
        var all = CollectionsMarshal.AsSpan(pieces);
        for (bitsAcc += dt; bitsAcc >= BIT_STEP; bitsAcc -= BIT_STEP)
            foreach (ref var piece in all)
                if (!piece.Rest) Fly(ref piece);

        bits.Clear();
        for (int column = 0; column < BITS_W; column++)
            if (splats[column].A > 0) bits.Put(new(column - BITS_W / 2, 0), splats[column]);
        foreach (ref var piece in all) DrawPiece(piece, WorldTime.Now);
        bits.Upload();
        bitsQuiet = life == Life.Stain && pieces.TrueForAll(static piece => piece.Rest);
    }

    void Fly(ref Piece p)
    {
        p.V = new(p.V.X * Maths.Exp(-BIT_DRAG * BIT_STEP), p.V.Y - BIT_GRAVITY * BIT_STEP);
        p.At += p.V * BIT_STEP;
        p.Ang += p.Spin * BIT_STEP;
        if (p.At.Y > BIT_FLOOR) return;

        p.At.Y = BIT_FLOOR;
        if (p.Kind == Bit.Drop) Splat(p);
        if (p.Kind == Bit.Maw && !mawDown)
        {
            mawDown = true;
            Sfx.At("weed_splat", X + p.At.X * Dir);
        }
        if (p.Kind is (Bit.Flesh or Bit.Maw) && p.V.Y < -BOUNCES_FROM) p.V *= BOUNCE;
        else p.Rest = true;
    }

    void Splat(in Piece drop)
    {
        int middle = Maths.RoundInt(drop.At.X) + BITS_W / 2;
        for (int column = Math.Max(middle - drop.Size, 0); column <= Math.Min(middle + drop.Size, BITS_W - 1); column++)
            splats[column] = drop.Col;
    }

    void DrawPiece(in Piece p, float t)
    {
        Vector2 along = Maths.Direction(p.Ang), across = new(-along.Y, along.X);
        switch (p.Kind)
        {
            case Bit.Drop: DrawDrop(p); break;
            case Bit.Shell: DrawShell(p.At, along, across); break;
            case Bit.Sprig: DrawSprig(p, along); break;
            case Bit.Worm: DrawWorm(p, t); break;
            case Bit.Flesh: DrawFlesh(p.At); break;
            case Bit.Maw: DrawMaw(p.At, along, across); break;
        }
    }

    void DrawDrop(in Piece p)
    {
        bits.Put(p.At, p.Col);
        if (p.Size < 2) return;
        bits.Put(p.At + Vector2.UnitX, p.Col);
        bits.Put(p.At + Vector2.UnitY, Mix(p.Col, new(255, 255, 255), share: 0.3f));
    }

    void DrawShell(Vector2 at, Vector2 along, Vector2 across)
    {
        for (int i = -2; i <= 2; i++)
        {
            var arc = at + along * i + across * (0.15f * i * i);
            bits.Put(arc, i == 0 ? JUICE_M[1] : JUICE_G[1]);
            bits.Put(arc + across, JUICE_G[0]);
        }
    }

    void DrawSprig(in Piece p, Vector2 along)
    {
        for (int i = 0; i <= 4; i++) bits.Put(p.At + along * i, JUICE_G[1]);
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i <= 2; i++) bits.Put(p.At + along * 2 + Maths.Direction(p.Ang + 0.8f * side) * i, JUICE_G[2]);
    }

    void DrawWorm(in Piece p, float t)
    {
        var (at, heading) = (p.At, p.Ang);
        for (int i = 0; i < 8; i++)
        {
            heading += 0.5f * Maths.Sin(6 * t + p.Wig + i);
            at += Maths.Direction(heading) * 0.7f;
            bits.Put(at, WORM[i < 6 ? 2 : 3]);
        }
    }

    void DrawFlesh(Vector2 at)
    {
        bits.Put(at + Vector2.UnitY, FLESH[3]);
        bits.Put(at - Vector2.UnitX, FLESH[3]);
        bits.Put(at + Vector2.UnitX, FLESH[2]);
        bits.Put(at - Vector2.UnitY, FLESH[2]);
        bits.Put(at, FLESH[0]);
    }

    void DrawMaw(Vector2 at, Vector2 along, Vector2 across)
    {
        for (int i = -3; i <= 3; i++)
            for (int j = -4; j <= 4; j++)
            {
                Vector2 share = new(i / 3.2f, j / 4.6f);
                float q = share.LengthSquared();
                if (q > 1) continue;
                bits.Put(at + along * i + across * j, q < 0.25f ? GULLET : q < 0.45f ? TEETH : FLESH[share.Y > 0.2f ? 2 : 1]);
            }
    }
}
