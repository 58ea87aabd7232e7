namespace Tarnwel;

// The signal lamp on a robot's head blinks while the robot is on its way to work; a repairman's torch always glows.
public partial class Robot
{
    /// <summary>Height and width of the lamp's glass, in pixels, as the heads are painted.</summary>
    public const int LAMP_HEIGHT = 4;

    /// <summary>
    /// The torch's pilot light, a small flame, and its gas tank, in pixels from the place where the body sits.
    /// </summary>
    static readonly Vector2 TORCH_PILOT = new(8, 8), TORCH_TANK = new(-11, 5);
    static readonly Color TORCH_HALO = new(0.3f, 0.72f, 1), TORCH_CORE = new(0.85f, 0.98f, 1),
        PILOT_BLUE = new(0.4f, 0.85f, 1), TANK_BLUE = new(0.32f, 0.78f, 1), TANK_FIRE = new(1, 0.72f, 0.36f);

    /// <summary>Strength of the flash when gas from the tank catches fire, 0 to 1.</summary>
    float tankFlash;

    void Lamps()
    {
        if (!gatherGo && lampAt != default && Called)
            Blinker.Draw(LampPoint - new Vector2(LAMP_HEIGHT / 2), Band + L_GEAR, Blinker.ForJob(Job), LAMP_HEIGHT,
                Blinker.Seed(this), call: true);
        FearStripe();
        TorchLight();
    }

    /// <summary>Whether the robot is on its way to work, so that its lamp blinks. Hauling and blockades don't count.</summary>
    bool Called
    {
        get
        {
            if (Gardener) return visit is Visit.ToLift or Visit.OnLift or Visit.ToDoor;
            if (working || Job is not (Role.Miner or Role.Builder or Role.Repairman)) return false;
            CurrentWork(out var kind, out _);
            return kind is not (Work.None or Work.Haul or Work.Blockade) && (Job == Role.Miner || !siteStarted);
        }
    }

    Vector2 LampPoint =>
        Pos + new Vector2(lampAt.X * rig.BodySide, lampAt.Y + rig.Bobbed) + rig.Raise;

    void TorchLight()
    {
        if (Job != Role.Repairman || P is not { } p) return;
        float now = WorldTime.Now;
        float flame = working ? 0.72f + 0.28f * Maths.Perlin(now * 34, 0.7f) : 0.34f + 0.06f * Maths.Sin(now * 2.3f);
        var tip = Turned(TorchTip);
        p.Glow(tip, 13 * flame, TORCH_HALO.WithAlpha(0.3f * flame), Band + L_LIGHT);
        p.Glow(tip, 4.5f * flame, TORCH_CORE.WithAlpha(0.7f * flame), Band + L_LIGHT);
        p.Glow(Turned(BodyPoint(TORCH_PILOT)), 3.5f, PILOT_BLUE.WithAlpha(0.42f), Band + L_LIGHT);

        var tank = Turned(BodyPoint(TORCH_TANK));
        float pulse = 0.5f + 0.5f * Maths.Sin(now * 1.7f + X * 0.05f);
        p.Glow(tank, 7 + 3 * pulse, TANK_BLUE.WithAlpha(0.2f + 0.14f * pulse), Band + L_LIGHT);
        tankFlash = Math.Max(0, tankFlash - 3.2f * Time.Delta);
        float burst = tankFlash * tankFlash;
        if (burst > 0) p.Glow(tank, 6 + 11 * burst, TANK_FIRE.WithAlpha(0.55f * burst), Band + L_LIGHT);
    }

    /// <summary>Returns where a light of the body is seen while the robot turns round.</summary>
    Vector2 Turned(Vector2 at)
    {
        float middle = Pos.X + rig.Raise.X;
        return at with { X = middle + (at.X - middle) * facing * rig.BodySide };
    }
}
