namespace Tarnwel;

// The two bays. A paid bay opens its gate, calls a builder, and lifts him into the melting chamber.
public partial class Hive
{
    /// <summary>
    /// Idle: waits to be paid. Calling: waits for a builder. Grabbing, Raising: the arms take him and lift him in. Held: he is inside.
    /// </summary>
    public enum BayStage { Idle, Calling, Grabbing, Raising, Held }

    /// <summary>
    /// Heights in pixels. GATE_Y: a gate's lower edge. LAMP_Y: the foot of the mast that takes the payment, and the lamp that
    /// calls a builder. PIPS_Y: the price, shown as dots.
    /// </summary>
    const float GATE_Y = FLOOR, LAMP_Y = 77, PIPS_Y = 72;

    /// <summary>Seconds in which a gate opens, the arms take hold of a builder, and they lift him.</summary>
    const float GATE_TIME = 1.6f, GRAB_TIME = 1, RAISE_TIME = 2;

    /// <summary>Height of the robot's feet, in pixels, once the arms have lifted it.</summary>
    const float HELD_Y = 26;

    internal sealed partial class Bay : WorkshopBay
    {
        public readonly Travel Gate = new(GATE_TIME);
        public readonly SpriteRenderer GateR;
        public readonly Sprite[] GateFrames;
        public BayStage Stage;

        /// <summary>
        /// StepFrom: world x at which the robot stood when it was taken. Lift: height of its feet now, from 0 to HELD_Y.
        /// </summary>
        public float StepFrom, Lift;

        /// <summary>Whether the robot is above the gate's lower edge, and so drawn inside the building.</summary>
        public bool In;

        public Bay(Hive hive, int side) : base(hive, side, "hive_pay", Robot.Role.Builder, hive.X + side * GATE_X)
        {
            Pay.Init(Order.X, gate: Order.X, Cfg.hiveCost, side, foot: LAMP_Y, pips: PIPS_Y);
            GateFrames = Tex.Frames(side < 0 ? "hive_gate_l" : "hive_gate_r");
            GateR = hive.Layer(side < 0 ? "gate_l" : "gate_r", Gate.Of(GateFrames), side * GATE_X, GATE_Y, O_GATE);
            MeltR = hive.Layer("melt", sprite: null, side * GATE_X, HELD_Y, O_ROBOT);
            MakeArms(hive);
        }

        public override bool Taken => Stage != BayStage.Idle;

        /// <summary>Whether the arms are taking hold of the builder or lifting him.</summary>
        public bool Lifting => Stage is BayStage.Grabbing or BayStage.Raising;

        /// <summary>Whether the bay has a builder, from the moment when the arms reach for him.</summary>
        public bool Holds => Stage >= BayStage.Grabbing && Who.Lives();

        public void Go(BayStage next) => (Stage, T) = (next, 0);

        /// <param name="want">1 opens the gate, 0 closes it.</param>
        public void GateTo(float want)
        {
            if (Gate.Want != want) Sfx.At(want > 0.5f ? "hive_gate_open" : "hive_gate_close", Order.X);
            Gate.Want = want;
        }
    }

    Bay[] bays = [];

    protected override WorkshopBay[] Bays => bays;

    void BayTick(Bay b, float dt)
    {
        b.T += dt;
        switch (b.Stage)
        {
            case BayStage.Idle when b.TakePayment(this):
                b.GateTo(1);
                b.Go(BayStage.Calling);
                break;
            case BayStage.Calling when b.Call("отсек «Улья»", LAMP_Y, Band + O_GATE):
                b.StepFrom = b.Who.X;
                Sfx.At("hive_grab", b.Order.X);
                b.Go(BayStage.Grabbing);
                break;
            case BayStage.Grabbing when b.T >= GRAB_TIME:
                Sfx.At("hive_raise", b.Order.X);
                b.Go(BayStage.Raising);
                break;
            case BayStage.Raising:
                Raise(b);
                break;
        }
        if (b.Holds) b.Who.Object.Position = Maths.Round(Maths.Lerp(b.StepFrom, b.Order.X, b.Lift / HELD_Y), b.Lift);
        b.Gate.Step(dt);
        b.GateR.Sprite = b.Gate.Of(b.GateFrames);
        ArmsTick(b, dt);
    }

    void Raise(Bay b)
    {
        b.Lift = Ease.Smooth(b.T / RAISE_TIME) * HELD_Y;
        if (!b.In && b.Lift >= GATE_Y)
        {
            b.In = true;
            b.Inside(Band + O_ROBOT);
        }
        if (b.T >= RAISE_TIME) b.Go(BayStage.Held);
    }

    /// <summary>Removes the melted builder from a bay, which closes its gate and is idle again.</summary>
    void Consume(Bay b)
    {
        b.UseUp();
        (b.Melt, b.MeltR.Sprite, b.Lift, b.In) = (null, null, 0, false);
        b.Go(BayStage.Idle);
        b.GateTo(0);
    }
}
