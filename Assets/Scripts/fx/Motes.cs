namespace Tarnwel;

/// <summary>Particles for any effect. New ones take the place of the oldest.</summary>
public sealed partial class Motes : Component
{
    /// <summary>
    /// Glow: a dot with a halo. Halo: the soft light alone. Puff: a small cloud. Fire: cools through the colours of flames to
    /// soot. Frost: a plate of ice that tumbles, in one of three sizes, 1 to 3.
    /// </summary>
    public enum Look { Dot, Glow, Puff, Halo, Fire, Frost }

    public struct Mote
    {
        public Vector2 Pos, Vel, Accel;

        /// <summary>Seconds that the mote has lived, and that it lives in all; 0 for Life while the slot is free.</summary>
        public float Age, Life;

        /// <summary>
        /// Size: pixels of a side, or of the radius of a puff or halo. Grow: share by which the mote grows in its life; fire shrinks
        /// to half its size instead.
        /// </summary>
        public float Size, Grow;

        /// <summary>Rate per second at which the mote loses its speed.</summary>
        public float Drag;

        /// <summary>Times per second that the mote twinkles; 0 for a steady one.</summary>
        public float Twinkle;

        /// <summary>
        /// Pixels above the ground, or above a strait's water, at which the mote bounces and comes to rest; −∞ if it
        /// never lands. In front of snow it comes to rest on that.
        /// </summary>
        public float Floor;

        /// <summary>Colour of the mote. For fire, only its alpha counts: it is the heat.</summary>
        public Color Col;
        public Look Look;
        public int Order;

        /// <summary>The layer of the only view that shows the mote; −1 if all do.</summary>
        public int ViewLayer;
        public bool Unlit;

        /// <summary>True for a mote of the scene in orbit, high above the ground.</summary>
        public bool Orbit;
    }

    /// <summary>Maximum number of motes at once.</summary>
    internal const int MAX = 2048;

    /// <summary>Shares of the speed upwards and sideways that are left after a bounce.</summary>
    const float BOUNCE = 0.3f, RUB = 0.5f;

    /// <summary>Pixels per second of a bounce below which a mote comes to rest.</summary>
    const float REST_SPEED = 8;

    /// <summary>Rate per second at which a resting mote stops sliding.</summary>
    const float REST_DRAG = 6;

    static Motes inst;

    readonly Mote[] motes = new Mote[MAX];
    int next;

    /// <summary>
    /// Throws one particle. The values are those of <see cref="Mote"/>. In front of snow or pollen it starts on top of that,
    /// unless it comes out of a hole in the ground.
    /// </summary>
    public static void Emit(Vector2 pos, Vector2 vel, float life, Color col, float size, Look look = Look.Dot,
        Vector2 accel = default, float drag = 0, float grow = 0, float twinkle = 0, int order = Entity.ORDER_OVERLAY,
        bool unlit = false, float floor = float.NegativeInfinity)
    {
        if (life <= 0 || !World.I.Lives()) return;
        if (!inst.Lives()) inst = new SceneObject("Motes", World.I.Object).Add<Motes>();
        int shownOrder = order + World.ScopeOrderLift;
        if (pos.Y >= 0 && SnowCore.Behind(shownOrder)) pos = SnowCore.OnTop(pos);
        inst.motes[inst.next] = new()
        {
            Pos = pos, Vel = vel, Accel = accel, Life = life, Size = size, Grow = grow, Drag = drag, Twinkle = twinkle,
            Floor = floor, Col = col, Look = look, Unlit = unlit,
            Order = shownOrder, ViewLayer = World.ScopeViewLayer, Orbit = World.InOrbitScope,
        };
        inst.next = (inst.next + 1) % MAX;
    }

    /// <summary>Removes all motes to the right of x.</summary>
    public static void Clear(float x)
    {
        if (!inst.Lives()) return;
        foreach (ref var mote in inst.motes.AsSpan())
            if (mote.Pos.X > x) mote.Life = 0;
    }

    protected override void OnFrame()
    {
        if (Painter.I is not { } painter) return;
        float dt = Fx.Dt;
        for (int i = 0; i < MAX; i++)
        {
            ref var mote = ref motes[i];
            if (mote.Life <= 0) continue;
            mote.Age = Fx.Older(mote.Age, mote.Life, dt);
            if (mote.Age >= mote.Life) mote.Life = 0;
            else
            {
                Move(ref mote, dt);
                Show(painter, mote, i);
            }
        }
    }

    static void Move(ref Mote mote, float dt)
    {
        mote.Vel += mote.Accel * dt;
        if (mote.Drag > 0) mote.Vel *= Maths.Exp(-mote.Drag * dt);
        var from = mote.Pos;
        mote.Pos += mote.Vel * dt;
        if (mote.Vel.Y >= 0 || float.IsNegativeInfinity(mote.Floor)) return;

        // The floor is lower over a strait, where the mote falls on to the water.
        float floor = mote.Floor + Water.Floor(mote.Pos.X);
        if (SnowCore.Behind(mote.Order)) floor = SnowCore.Landing(from, mote.Pos.X, floor);
        if (mote.Pos.Y >= floor) return;
        mote.Pos.Y = floor;
        mote.Vel = new(mote.Vel.X * RUB, -mote.Vel.Y * BOUNCE);
        if (mote.Vel.Y >= REST_SPEED) return;
        mote.Vel.Y = 0;
        mote.Drag = Math.Max(mote.Drag, REST_DRAG);
        mote.Accel = default;
    }
}
