namespace Tarnwel;

// The two bays. A paid bay calls a repairman, who floats up over its pad and walks onto the rim of the disk.
public partial class Centrifuge
{
    public enum BayStage { Idle, Calling, Floating, Walking, Held }

    /// <summary>Pixels from the axis to a robot that rides the disk.</summary>
    const float RIM = 42;

    /// <summary>Heights in pixels of a bay's pad, its mast's foot, the pips of its price, and its lamp.</summary>
    const float PAD_Y = 10, MAST_FOOT = 38, PIPS_Y = 36, LAMP_Y = 40;

    /// <summary>Seconds for which a repairman floats up.</summary>
    const float FLOAT_TIME = 2.4f;

    /// <summary>His walk onto the disk: pixels per second, and seconds.</summary>
    const float WALK_SPEED = 16, WALK_TIME = (PAD_DX - RIM) / WALK_SPEED;

    /// <summary>Share of the floating after which the robot is over the pad's middle.</summary>
    const float CENTRED = 0.6f;

    internal sealed partial class Bay : WorkshopBay
    {
        public BayStage Stage;

        /// <summary>X at which the robot stood when it was taken, from the workshop's middle.</summary>
        public float X0;

        public Bay(Centrifuge shop, int side) : base(shop, side, "cent_pay", Robot.Role.Repairman, shop.X + CX + side * PAD_DX)
        {
            shop.Layer("pad", Tex.One("cent_pad"), PadX, PAD_Y, O_PAD);
            float mast = Order.X + side * PAY_DX;
            Pay.Init(mast, gate: mast, Cfg.carCost, side, MAST_FOOT, PIPS_Y, static () => GameConfig.I.beam.carouselMast,
                shop.Band + O_DISK);
            Rider = shop.Layer("rider", sprite: null, PadX, FLOOR, O_ROBOT_F);
            for (int i = 0; i < GHOSTS; i++) Ghosts[i] = shop.Layer("ghost", sprite: null, 0, 0, O_ROBOT_F);
        }

        public override bool Taken => Stage != BayStage.Idle;

        /// <summary>X of the pad's middle, from the workshop's middle.</summary>
        public float PadX => CX + S * PAD_DX;

        /// <summary>X of the robot's place on the disk, from the workshop's middle.</summary>
        public float RimX => CX + S * RIM;

        public void Go(BayStage next) => (Stage, T) = (next, 0);
    }

    Bay[] bays = [];

    protected override WorkshopBay[] Bays => bays;

    void BayTick(Bay b, float dt)
    {
        b.T += dt;
        switch (b.Stage)
        {
            case BayStage.Idle when b.TakePayment(this):
                b.Go(BayStage.Calling);
                break;
            case BayStage.Calling when b.Call("площадка «Карусели»", LAMP_Y, Band + O_OUT):
                b.X0 = b.Who.X - X;
                Sfx.At("cent_pad_up", b.Who.X);
                b.Go(BayStage.Floating);
                break;
            case BayStage.Floating when b.T >= FLOAT_TIME:
                b.Inside(Band + O_ROBOT_F);
                Sfx.At("cent_slide", b.Order.X);
                b.Go(BayStage.Walking);
                break;
            case BayStage.Walking when b.T >= WALK_TIME:
                Sfx.At("cent_pad_down", X + b.RimX);
                b.Go(BayStage.Held);
                break;
        }
        if (b.Who.Lives() && !Started) b.Who.Object.Position = Maths.Round(Pos + Lead(b, dt));
    }

    /// <summary>Poses the robot for its stage, and returns where its feet are.</summary>
    Vector2 Lead(Bay b, float dt)
    {
        if (b.Stage == BayStage.Floating) return Float(b, dt);
        if (b.Stage == BayStage.Held)
        {
            b.Who.PuppetIdle(-b.S);
            return new(b.RimX, FLOOR);
        }
        b.Who.PuppetWalk(dt, WALK_SPEED, -b.S);
        return new(Maths.Lerp(b.PadX, b.RimX, b.T / WALK_TIME), FLOOR);
    }

    Vector2 Float(Bay b, float dt)
    {
        // How a floating robot bobs, most of all halfway: radians per second, and pixels.
        const float BOB_RATE = 3.4f, BOB = 1.2f;
        float t = Maths.Clamp01(b.T / FLOAT_TIME), bob = Maths.Sin(Maths.PI * t) * Maths.Sin(BOB_RATE * b.T) * BOB;
        float feet = FLOOR * Ease.Smooth(t) + bob;
        b.Who.PuppetIdle(b.Who.Facing);
        sparks.LiftField(b.PadX, feet, dt);
        return new(Maths.Lerp(b.X0, b.PadX, Ease.Smooth(t / CENTRED)), feet);
    }
}
