using static Tarnwel.SmelterHallData;

namespace Tarnwel;

// The two pedestals. A paid one calls a miner, and the arms lift a picture of him onto it; the robot itself stays hidden until he
// is melted.
public sealed partial class Smelter
{
    /// <summary>
    /// Idle: waits to be paid. Calling: waits for a miner. Placing: the arms carry him to the pedestal. OnPedestal: he is there,
    /// or already hangs from the hook and melts. Gone: he has melted; the bay is Idle again for the next run.
    /// </summary>
    public enum BayStage { Idle, Calling, Placing, OnPedestal, Gone }

    internal sealed class Bay : WorkshopBay
    {
        public BayStage Stage;

        /// <summary>Layers of the robot that are switched off while only its picture is shown.</summary>
        public SpriteRenderer[] Hidden = [];

        /// <summary>Pixels of the robot's picture, bottom row first, and its number of rows.</summary>
        public Color32[] Px;
        public int H;

        /// <summary>The robot's own height in pixels, whatever its picture shows.</summary>
        public int Tall;

        /// <summary>
        /// At: middle of the picture's lower edge, measured from the smelter. From: where it was when the arms took the robot.
        /// </summary>
        public Vector2 At, From;

        /// <summary>Whether the arms have set the picture on the pedestal.</summary>
        public bool Landed;

        /// <summary>The robot's picture since the hook began to lower it into the lava; null before.</summary>
        public LavaBath.Melt Melt;

        /// <summary>Height of the hook while the robot melts; NaN before.</summary>
        public float Hook = float.NaN;

        /// <summary>Pixels by which the rest of the robot has slipped from the fingers.</summary>
        public float Slip;

        public Bay(Smelter smelter, int side)
            : base(smelter, side, "smelter_pay", Robot.Role.Miner, smelter.X + SPOT[side < 0 ? 0 : 1])
        {
            float x = smelter.X + MAST[I];
            Pay.Init(x, x + PIPS_DX[I], Cfg.dipCost, side, MAST_FOOT, PIPS_Y, static () => GameConfig.I.beam.smelterMast);
            Pay.BeamDrop = 0;
        }

        /// <summary>0 for the left bay, 1 for the right one.</summary>
        public int I => S < 0 ? 0 : 1;

        /// <summary>False for a bay on whose pedestal Launch has put a mere picture, since nobody has paid for that.</summary>
        public override bool Taken => Who != null || Stage == BayStage.Calling;
    }

    /// <summary>Pixels above the ground: top of a pedestal, foot of its mast, and the pips that show its price.</summary>
    const int PED_H = 10, MAST_FOOT = 8, PIPS_Y = 5;

    /// <summary>Pixels by which a miner's path onto his pedestal rises above the straight line.</summary>
    const int HOP = 12;

    /// <summary>Seconds in which the arms reach a robot, carry it, and let it go.</summary>
    const float REACH_T = 1.2f, CARRY_T = 2.4f, LET_T = 0.6f;

    /// <summary>Pixels from the smelter's X to the place to which each bay's robot is called.</summary>
    static readonly int[] SPOT = [122, 302];

    internal Bay[] bays = [];

    protected override WorkshopBay[] Bays => bays;

    void BayTick(Bay b, float dt)
    {
        b.T += dt;
        switch (b.Stage)
        {
            case BayStage.Idle when b.TakePayment(this): (b.Stage, b.T) = (BayStage.Calling, 0); break;
            case BayStage.Calling when b.Call("постамент «Купели»", MAST_FOOT, Band + 2): Lift(b); break;
            case BayStage.Placing: Place(b); break;
        }
    }

    /// <summary>Takes the robot's picture, which the arms then carry to the pedestal. The robot itself waits hidden.</summary>
    void Lift(Bay b)
    {
        b.Hidden = Array.FindAll(b.Who.Object.GetAll<SpriteRenderer>(), static layer => layer.Enabled);
        (b.Px, b.H) = Snap(b.Who, b.Hidden) ?? StandIn();
        b.Tall = Maths.RoundInt(b.Who.Body.Top - b.Who.FeetY);
        foreach (var layer in b.Hidden) layer.Enabled = false;
        b.At = b.From = b.Who.Pos - Pos;
        (b.Stage, b.T, b.Landed) = (BayStage.Placing, 0, false);
    }

    void Place(Bay b)
    {
        float carried = Maths.Clamp01((b.T - REACH_T) / CARRY_T);
        b.At = Maths.Lerp(b.From, Pedestal(b.I), Ease.Smooth(carried)) + new Vector2(0, HOP * Maths.Sin(MathF.PI * carried));
        if (!b.Landed) Sfx.Hold(b, "smelt_grab", X + b.At.X);
        if (!b.Landed && b.T >= REACH_T + CARRY_T)
        {
            b.Landed = true;
            Sfx.At("smelt_set", X + PAD[b.I]);
        }
        if (b.T >= REACH_T + CARRY_T + LET_T) (b.At, b.Stage) = (Pedestal(b.I), BayStage.OnPedestal);
    }

    /// <summary>Middle of a pedestal's top, measured from the smelter.</summary>
    static Vector2 Pedestal(int bay) => new(PAD[bay], PED_H);

    /// <summary>Makes a waiting smelter begin, as a cheat.</summary>
    public void Rush()
    {
        if (!Started && !Shipped) Launch();
    }

    /// <summary>Starts as if both miners had been paid for and had come.</summary>
    public void Launch()
    {
        if (stage is Stage.Running or Stage.Pickup || engPx == null) return;
        if (stage == Stage.Done) Reset();
        foreach (var b in bays)
        {
            if (b.Stage == BayStage.OnPedestal) continue;
            LetGo(b);
            (b.Px, b.H) = StandIn();
            b.Tall = b.H;
            (b.Stage, b.At, b.Order.Open, b.Pay.Open) = (BayStage.OnPedestal, Pedestal(b.I), false, false);
        }
    }

    /// <summary>Frees the bay's robot, if it has one, and shows it again.</summary>
    static void LetGo(Bay b)
    {
        if (b.Who.Lives())
        {
            b.Who.Grabbed = b.Who.Sheltered = false;
            foreach (var layer in b.Hidden) layer.Alive()?.Enabled = true;
        }
        (b.Who, b.Hidden) = (null, []);
    }
}
