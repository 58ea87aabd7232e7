namespace Tarnwel;

// Grains that don't turn: small boxes with round corners, pushed apart where they touch.
public sealed partial class PackSim
{
    /// <summary>Number of passes in each step that push the grains apart.</summary>
    const int ITER_PIXEL = 2;

    /// <summary>
    /// Exponent by which a grain counts as heavier than another for each pixel that it lies lower, so that piles don't sink into
    /// themselves.
    /// </summary>
    const float STACK_K = 0.45f;

    /// <summary>Friction of two grains that touch at their round corners, compared with that of their sides.</summary>
    const float CORNER_FRICTION = 0.15f;

    /// <summary>Pixels from the wall beyond which a grain doesn't touch it.</summary>
    const float CLEAR = 1.5f;

    /// <summary>
    /// Two grains that touched, or one and the wall (B is null). N: direction from A to the other, or out of the cavity. Fa, Fb:
    /// the shares of the push that A and B took.
    /// </summary>
    readonly record struct Touch(Grain A, Grain B, Vector2 N, float Fa, float Fb);
    readonly List<Touch> touches = [];

    /// <summary>True in the last pass, whose touches count for bounces.</summary>
    bool record;

    void PixelSubstep(float h)
    {
        Integrate(h);
        touches.Clear();
        for (int pass = 1; pass <= ITER_PIXEL; pass++)
        {
            record = pass == ITER_PIXEL;
            for (int i = 0; i < Grains.Count; i++) Neighbours(i);
            PartPairs();
            for (int i = 0; i < Grains.Count; i++) Walls(order[i]);
        }
        foreach (var g in Grains) g.V = (g.P - g.Prev) / h;
        foreach (var g in Parts) g.V = (g.P - g.Prev) / h;
        foreach (var t in touches) Bounce(t);
    }

    /// <summary>Pushes two grains apart if they overlap, and brakes them as they slip along each other.</summary>
    void Pair(Grain a, Grain b)
    {
        var d = b.P - a.P;
        float awayX = Math.Abs(d.X), awayY = Math.Abs(d.Y), reachX = a.Half.X + b.Half.X, reachY = a.Half.Y + b.Half.Y;
        if (awayX >= reachX || awayY >= reachY) return;
        float sideX = Side(d.X, a, b), sideY = Side(d.Y, a, b);

        // gapX, gapY: the gaps between the boxes that lie within the two grains' round rims; below 0 where those overlap.
        float wide = 2 * round, gapX = awayX + (wide - reachX), gapY = awayY + (wide - reachY), grip = 1, depth;
        Vector2 n;
        if (gapX > 0 && gapY > 0)
        {
            float apart = MathF.Sqrt(gapX * gapX + gapY * gapY);
            (n, depth, grip) = (new(sideX * gapX / apart, sideY * gapY / apart), wide - apart, CORNER_FRICTION);
        }
        else if (gapX > 0 || gapY <= 0 && reachX - awayX < reachY - awayY) (n, depth) = (new(sideX, 0), reachX - awayX);
        else (n, depth) = (new(0, sideY), reachY - awayY);
        if (depth <= 0) return;

        float heavier = Math.Clamp(Maths.Exp(STACK_K * d.Y), 0.05f, 20) * (a.Half.X * a.Half.Y) / (b.Half.X * b.Half.Y);
        float shareA = 1 / (1 + heavier), shareB = heavier / (1 + heavier);
        a.P -= n * (depth * shareA);
        b.P += n * (depth * shareB);

        var slip = b.P - b.Prev - (a.P - a.Prev);
        slip -= n * Dot(n, slip);
        float far = slip.Length(), hold = depth * grip * tune.Friction;
        if (far > 0.000001f)
        {
            if (far >= hold) slip *= Math.Min(hold * KINETIC / far, 1);
            a.P += slip * shareA;
            b.P -= slip * shareB;
        }
        if (record) touches.Add(new(a, b, n, shareA, shareB));
    }

    /// <summary>
    /// Direction from a to b, −1 or 1: b is pushed that way, and a the other. If they coincide, the older one goes left and down.
    /// </summary>
    static float Side(float d, Grain a, Grain b) => d > 0 || d == 0 && a.Id < b.Id ? 1 : -1;

    void Walls(Grain g)
    {
        if (Sdf(g.P.X, g.P.Y) < -CLEAR) return;
        for (int k = 0; k < 4; k++) Wall(g, new((k & 1) == 0 ? -core : core, k < 2 ? -core : core));
    }

    /// <summary>Pushes a grain out of the wall at one of its points, relative to its middle.</summary>
    void Wall(Grain g, Vector2 at)
    {
        at += g.P;
        if (Sdf(at.X, at.Y) + round <= 0) return;
        float s = Sdf(at.X, at.Y, out var n) + round;
        g.P -= n * s;
        var slip = g.P - g.Prev;
        slip -= n * Dot(n, slip);
        float far = slip.Length(), hold = s * tune.WallFriction;
        if (far > 0.000001f) g.P -= far < hold ? slip : slip * Math.Min(hold * KINETIC / far, 1);
        if (record) touches.Add(new(g, null, n, 1, 0));
    }

    /// <summary>Pushes the parts out of each other, out of the walls and, unless they are Separate, out of the grains.</summary>
    void PartPairs()
    {
        for (int i = 0; i < Parts.Count; i++)
        {
            var part = Parts[i];
            if (!Separate)
                foreach (var g in Grains) Pair(part, g);
            for (int j = i + 1; j < Parts.Count; j++) Pair(part, Parts[j]);
            // Eight points around the part; the ninth would be its middle.
            for (int k = 0; k < 9; k++)
                if (k != 4) Wall(part, new((part.Half.X - round) * (k % 3 - 1), (part.Half.Y - round) * (k / 3 - 1)));
        }
    }

    void Bounce(Touch t)
    {
        var (a, b, n, fa, fb) = t;
        if (b == null)
        {
            float hit = Dot(n, a.V0);
            if (hit < BOUNCE_FROM) return;
            a.V += n * (-tune.Bounce * hit - Dot(n, a.V));
            if (n.Y < -0.7f) Tumble(a, hit);
            return;
        }
        float near = Dot(n, b.V0 - a.V0);
        if (near > -BOUNCE_FROM) return;
        float gain = -tune.Bounce * near - Dot(n, b.V - a.V);
        a.V -= n * (fa * gain);
        b.V += n * (fb * gain);
        if (n.Y > 0.7f) Tumble(b, -near);
        else if (n.Y < -0.7f) Tumble(a, -near);
    }

    /// <summary>Knocks a grain to a random side as it lands; it doesn't turn.</summary>
    void Tumble(Grain g, float impact)
    {
        if (tune.Scatter > 0) g.V.X += (2 * dice.NextSingle() - 1) * impact * tune.Scatter;
    }
}
