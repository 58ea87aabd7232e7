namespace Tarnwel;

// The heavy drone's three pictures and its jets, which also burn creatures that fly under them.
public partial class HeavyDrone
{
    /// <summary>Pixels from the sheets' pivot, which lies below what they show, up to the drone's feet.</summary>
    internal const float SHEET_FEET = 140;

    /// <summary>Pixels: the nozzles from the drone's middle, their width, and their height above its feet.</summary>
    internal const float NOZZLE_DX = 47, NOZZLE_W = 18, NOZZLE_LIFT = 2;

    /// <summary>Half the width in pixels of the belly, which stops flames that the ground throws back.</summary>
    internal const float BELLY_HALF = 64;

    /// <summary>Pixels by which the engines and the body bob in the air.</summary>
    const float BOB_NAC = 0.4f, BOB_BODY = 0.27f;

    /// <summary>Radians by which the body's bobbing lags behind the engines'.</summary>
    const float BOB_LAG = 0.6f;

    /// <summary>Seconds from one bob to the next.</summary>
    const float BOB_PERIOD = 1.6f;

    /// <summary>Pixels by which the engines move apart and together again, and the seconds that both take.</summary>
    const float BREATH = 0.23f, BREATH_PERIOD = 2.3f;

    /// <summary>Seconds between two looks for creatures in the flames.</summary>
    const float SCORCH_EVERY = 0.1f;

    /// <summary>Pixels sideways from the drone, and above it, within which creatures can burn.</summary>
    const float SCORCH_NEAR = 140, SCORCH_ABOVE = 10;

    /// <summary>Minimum heat of a flame that burns a creature.</summary>
    const float SCORCH_HEAT = 0.3f;

    /// <summary>Number of flames that must touch a creature to kill it.</summary>
    const int SCORCH_TONGUES = 3;

    /// <summary>Seed for the random shapes of the flames.</summary>
    const int JET_SEED = 11;

    /// <summary>Width and height in pixels. The flames meet a smaller creature as if it were as large as this.</summary>
    static readonly Vector2 SMALLEST_PREY = new(4, 6);

    /// <summary>Creatures found in the flames. They are killed after the search, since a kill changes the world's list.</summary>
    readonly List<Enemy> scorched = [];

    /// <summary>Pictures of the left and the right engine, each in its nacelle, and of the body between them.</summary>
    SpriteRenderer nacL, nacR, body;

    /// <summary>How far the flames have grown for the weight of the cargo, 0 to 1.</summary>
    float loadK;

    /// <summary>Seconds since the last look for creatures in the flames.</summary>
    float scorchT;

    public DroneJet Jet { get; private set; }

    void BuildPictures(int order, int jetOrder)
    {
        SpriteRenderer Part(string name, int above, int lampsAbove)
        {
            var part = Object.AddSprite(name, World.LitMaterial, order + above, Tex.One("hq_drone_" + name));
            LightCore.Attach(part, lampsAbove, "hq_drone_" + name);
            return part;
        }

        (nacL, nacR, body) = (Part("nac_l", 0, 1), Part("nac_r", 0, 1), Part("body", 1, 2));
        Jet = DroneJet.Create(Object, jetOrder, JET_SEED, DroneJet.Look.Drone);
    }

    void Draw(float dt)
    {
        float turn = MathF.Tau * clock;
        float bob = air * BOB_NAC * Maths.Sin(turn / BOB_PERIOD), breath = air * BREATH * Maths.Sin(turn / BREATH_PERIOD);
        var feet = pos + Jet.Shake;
        nacL.Object.Position = feet + new Vector2(-breath, bob - SHEET_FEET);
        nacR.Object.Position = feet + new Vector2(breath, bob - SHEET_FEET);
        body.Object.Position = feet + new Vector2(0, air * BOB_BODY * Maths.Sin(turn / BOB_PERIOD - BOB_LAG) - SHEET_FEET);
        Burn(feet.X, feet.Y + bob + NOZZLE_LIFT, NOZZLE_DX + breath, dt);
        Cargo(dt);
        Ropes.Tick(dt, pos, cargoAt);
        Ropes.Draw();
    }

    /// <summary>Moves the flames of the jets along with the drone. Scorch burns creatures.</summary>
    /// <param name="y">Height of the nozzles.</param>
    /// <param name="spread">Pixels from the drone's middle to each nozzle.</param>
    void Burn(float x, float y, float spread, float dt)
    {
        Jet.Nozzles(x - spread, x + spread, y, NOZZLE_W);
        Jet.Floor(groundY + PAD_TOP, homeX - PAD_HALF, homeX + PAD_HALF);
        Jet.AddFloor(groundY, float.NegativeInfinity, float.PositiveInfinity);
        Jet.Belly(y, x - BELLY_HALF, x + BELLY_HALF);
        loadK = Maths.Toward(loadK, Loaded ? 1 : 0, Cfg.spool * dt);
        (Jet.Power, Jet.Carry, Jet.Push) = (Power, vel, push);
        Jet.Boost = Maths.Lerp(1, Cfg.cargoFlame, Ease.Smooth(loadK));
        Jet.Tick(dt);
    }

    /// <summary>Kills flying creatures that are in the flames.</summary>
    void Scorch(float dt)
    {
        if (Power < LIT || !World.I.Lives() || (scorchT += dt) < SCORCH_EVERY) return;
        scorchT = 0;
        foreach (var enemy in World.I.Enemies)
            if (enemy.Lives() && enemy.Flies && enemy.Hp > 0 && InFlame(enemy)) scorched.Add(enemy);
        foreach (var enemy in scorched)
            if (enemy.Lives() && enemy.Hp > 0) enemy.Hit(enemy.Hp + 1, Harm.Fire, enemy.AimPoint);
        scorched.Clear();
    }

    bool InFlame(Enemy enemy)
    {
        if (Math.Abs(enemy.X - pos.X) > SCORCH_NEAR || enemy.Pos.Y > pos.Y + SCORCH_ABOVE) return false;
        var size = Vector2.Max(new(enemy.Width, 2 * enemy.AimHeight), SMALLEST_PREY);
        return Jet.FlameIn(new(enemy.X - size.X / 2, enemy.Pos.Y, size.X, size.Y), SCORCH_HEAT) >= SCORCH_TONGUES;
    }
}
