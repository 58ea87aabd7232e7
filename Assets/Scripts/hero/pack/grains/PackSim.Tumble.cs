namespace Tarnwel;

// Grains that turn: rigid squares that topple, roll and come to rest askew. Squares that overlap are
// first pushed apart, then their speeds follow from how far they have moved, then touches brake and bounce. Of a grain, P and A are
// the place and the angle, V and W the speed and the spin.
public sealed partial class PackSim
{
    /// <summary>How easily a grain gives way to a push through its middle, and to a twist.</summary>
    const float INV_MASS = 1, INV_INERTIA = 1.5f;

    /// <summary>Gap in pixels up to which two grains touch, or a grain and the wall.</summary>
    const float SKIN = 0.02f;

    /// <summary>Advantage, in pixels, of the lower grain's face when two faces would do.</summary>
    const float FIRST = 0.001f;

    /// <summary>A point of one grain (I) that touches the face of another (R), or the wall.</summary>
    sealed class Contact
    {
        public Grain R, I;

        /// <summary>Direction from the face to that point. Unused at a wall, whose direction is looked up each time.</summary>
        public Vector2 N;

        /// <summary>The touching points, from each grain's middle and along its own sides. LocalR is unused at a wall.</summary>
        public Vector2 LocalR, LocalI;

        /// <summary>Strength with which the contact has pushed in this step.</summary>
        public float Lambda;
        public bool Wall;
    }

    readonly List<Contact> contacts = [], pool = [];

    /// <param name="h">Seconds of the substep.</param>
    void FreeSubstep(float h)
    {
        Integrate(h);
        pool.AddRange(contacts);
        contacts.Clear();
        for (int i = 0; i < Grains.Count; i++) Neighbours(i);
        foreach (var g in Grains) WallContacts(g);
        foreach (var c in contacts) SolvePosition(c);
        if (Parts.Count > 0) FreeParts(h);
        foreach (var g in Grains) (g.V, g.W) = ((g.P - g.Prev) / h, (g.A - g.APrev) / h);
        foreach (var c in contacts) SolveVelocity(c, h);
    }

    /// <summary>Pushes the parts, which never turn, out of what they got into, in two passes. They don't bounce here.</summary>
    void FreeParts(float h)
    {
        // Only PixelSubstep empties the list of touches.
        record = false;
        PartPairs();
        PartPairs();
        foreach (var g in Parts) g.V = (g.P - g.Prev) / h;
    }

    Contact NewContact()
    {
        if (pool.Count == 0) return new();
        var c = pool[^1];
        pool.RemoveAt(pool.Count - 1);
        c.Lambda = 0;
        return c;
    }

    void WallContacts(Grain g)
    {
        if (Sdf(g.P.X, g.P.Y) < -CLEAR) return;
        for (int k = 0; k < 4; k++)
        {
            var corner = Corner(k, g);
            if (Sdf(corner.X, corner.Y) < -SKIN) continue;
            var c = NewContact();
            (c.R, c.I, c.Wall, c.LocalI) = (null, g, true, Unrot(g.A, corner - g.P));
            contacts.Add(c);
        }
    }

    /// <summary>Finds the points at which two grains touch: at the face across which they overlap least. a lies lower.</summary>
    void Collide(Grain a, Grain b)
    {
        if ((b.P - a.P).LengthSquared() > REACH * REACH) return;
        float best = float.MinValue;
        Grain face = null, other = null;
        Vector2 n = default;
        for (int i = 0; i < 4; i++)
        {
            (Grain r, Grain o) = i < 2 ? (a, b) : (b, a);
            var axis = Rot(r.A, (i & 1) == 0 ? Vector2.UnitX : Vector2.UnitY);
            if (Dot(axis, o.P - r.P) < 0) axis = -axis;
            float s = float.MaxValue;
            for (int k = 0; k < 4; k++) s = Math.Min(s, Dot(axis, Corner(k, o) - r.P));
            s += (i < 2 ? FIRST : 0) - HALF;
            if (s > best) (best, face, other, n) = (s, r, o, axis);
        }
        if (best - FIRST > SKIN) return;

        // v1, v2: ends of the other grain's face that looks back at this face, cut to its length. Half a grain is one pixel, so
        // a direction also leads from a grain's middle to its face, or from a face's middle to its end.
        var f = Facing(other, n);
        Vector2 side = new(-f.Y, f.X), v1 = other.P + f + side, v2 = other.P + f - side;
        Vector2 middle = face.P + n, along = new(-n.Y, n.X);
        float l = Dot(along, middle);
        if (!Clip(ref v1, ref v2, along, l + HALF) || !Clip(ref v1, ref v2, -along, HALF - l)) return;
        AddPoint(face, other, n, middle, v1);
        AddPoint(face, other, n, middle, v2);
    }

    /// <summary>Direction of the grain's face that looks most against n.</summary>
    static Vector2 Facing(Grain g, Vector2 n)
    {
        Vector2 x = Rot(g.A, Vector2.UnitX), best = default;
        float least = float.MaxValue;
        for (int k = 0; k < 4; k++, x = new(-x.Y, x.X))
            if (Dot(x, n) < least) (least, best) = (Dot(x, n), x);
        return best;
    }

    /// <summary>Cuts off what lies beyond the limit; false when nothing is left.</summary>
    static bool Clip(ref Vector2 p1, ref Vector2 p2, Vector2 dir, float limit)
    {
        float d1 = Dot(dir, p1) - limit, d2 = Dot(dir, p2) - limit;
        if (d1 > 0 && d2 > 0) return false;
        if (d1 > 0) p1 += (p2 - p1) * (d1 / (d1 - d2));
        else if (d2 > 0) p2 += (p1 - p2) * (d2 / (d2 - d1));
        return true;
    }

    void AddPoint(Grain r, Grain o, Vector2 n, Vector2 middle, Vector2 p)
    {
        float s = Dot(n, p - middle);
        if (s > SKIN) return;
        var c = NewContact();
        (c.R, c.I, c.Wall, c.N) = (r, o, false, n);
        (c.LocalR, c.LocalI) = (Unrot(r.A, p - n * s - r.P), Unrot(o.A, p - o.P));
        contacts.Add(c);
    }

    /// <summary>Pushes a point out of the face or the wall that it has got into.</summary>
    void SolvePosition(Contact c)
    {
        var (i, r) = (c.I, c.R);
        Vector2 rI = Rot(i.A, c.LocalI), pI = i.P + rI, rR = default, n = c.N;
        float gap;
        if (c.Wall)
        {
            gap = -Sdf(pI.X, pI.Y, out n);
            n = -n;
        }
        else
        {
            rR = Rot(r.A, c.LocalR);
            gap = Dot(n, pI - r.P - rR);
        }
        if (gap >= 0) return;
        float push = -gap / (InvMassAt(rI, n) + (c.Wall ? 0 : InvMassAt(rR, n)));
        c.Lambda += push;
        Push(i, rI, n * push);
        if (!c.Wall) Push(r, rR, n * -push);
        Hold(c, n);
    }

    /// <summary>Keeps a contact that is pressed hard enough from slipping.</summary>
    void Hold(Contact c, Vector2 n)
    {
        var (i, r) = (c.I, c.R);
        Vector2 rI = Rot(i.A, c.LocalI), slip = i.P + rI - i.Prev - Rot(i.APrev, c.LocalI), rR = default;
        if (!c.Wall)
        {
            rR = Rot(r.A, c.LocalR);
            slip -= r.P + rR - r.Prev - Rot(r.APrev, c.LocalR);
        }
        slip -= n * Dot(n, slip);
        float far = slip.Length();
        if (far < 0.000001f || far > Grip(c) * c.Lambda) return;
        var way = slip / far;
        float push = far / (InvMassAt(rI, way) + (c.Wall ? 0 : InvMassAt(rR, way)));
        Push(i, rI, way * -push);
        if (!c.Wall) Push(r, rR, way * push);
    }

    float Grip(Contact c) => c.Wall ? tune.WallFriction : tune.Friction;

    /// <summary>Brakes two grains that slip along each other, and lets them bounce.</summary>
    void SolveVelocity(Contact c, float h)
    {
        if (c.Lambda <= 0) return;
        var (i, r) = (c.I, c.R);
        Vector2 rI = Rot(i.A, c.LocalI), rR = default, n = c.N;
        Vector2 v = i.V + Spin(i.W, rI), before = i.V0 + Spin(i.W0, rI);
        if (c.Wall) n = -WallNormal(i.P + rI);
        else
        {
            rR = Rot(r.A, c.LocalR);
            v -= r.V + Spin(r.W, rR);
            before -= r.V0 + Spin(r.W0, rR);
        }
        float vn = Dot(n, v), hit = Dot(n, before);
        var slip = v - n * vn;
        float speed = slip.Length();
        Vector2 change = default;
        if (speed > 0.000001f) change -= slip / speed * Math.Min(Grip(c) * KINETIC * c.Lambda / h, speed);
        if (hit < -BOUNCE_FROM) change += n * (-vn - tune.Bounce * hit);
        float much = change.Length();
        if (much < 0.000001f) return;
        var way = change / much;
        var p = change / (InvMassAt(rI, way) + (c.Wall ? 0 : InvMassAt(rR, way)));
        i.V += p;
        i.W += INV_INERTIA * Cross(rI, p);
        if (c.Wall) return;
        r.V -= p;
        r.W -= INV_INERTIA * Cross(rR, p);
    }

    /// <summary>Turns a vector by an angle in radians.</summary>
    static Vector2 Rot(float a, Vector2 v)
    {
        float cos = Maths.Cos(a), sin = Maths.Sin(a);
        return new(cos * v.X - sin * v.Y, sin * v.X + cos * v.Y);
    }

    static Vector2 Unrot(float a, Vector2 v) => Rot(-a, v);
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>Returns the speed of a point of a spinning grain.</summary>
    static Vector2 Spin(float w, Vector2 r) => new(-w * r.Y, w * r.X);

    static Vector2 Corner(int k, Grain g) => g.P + Rot(g.A, new(k is 0 or 3 ? -HALF : HALF, k < 2 ? -HALF : HALF));

    /// <summary>Returns how easily a point of a grain gives way in a direction.</summary>
    static float InvMassAt(Vector2 r, Vector2 n)
    {
        float lever = Cross(r, n);
        return INV_MASS + INV_INERTIA * lever * lever;
    }

    /// <summary>Moves and turns a grain by a push j at a point r, which is measured from its middle.</summary>
    static void Push(Grain g, Vector2 r, Vector2 j)
    {
        g.P += j * INV_MASS;
        g.A += INV_INERTIA * Cross(r, j);
    }
}
