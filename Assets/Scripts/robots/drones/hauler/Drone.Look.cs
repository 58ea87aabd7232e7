namespace Tarnwel;

// The pictures of the hauling drone and of its load.
public partial class Drone
{
    /// <summary>Frames per second: asleep, with open claws, in flight, and frightened.</summary>
    const float SLEEP_RATE = 4, AIM_RATE = 10, FLY_RATE = 12, SHY_RATE = 17;

    /// <summary>Bobbing in the air: pixels, and radians per second.</summary>
    const float BOB = 1.1f, BOB_RATE = 3.4f;

    /// <summary>Pixels per second sideways above which the drone turns to look where it flies.</summary>
    const float TURNS_AT = 10;

    /// <summary>Sorting orders in the belt's band: the drone when parked, and the load that it sets down among others.</summary>
    const int L_PARKED = 10, L_ON_PLATE = 1;

    /// <summary>Sorting orders in the drone's own band: the curls of air, and the load.</summary>
    const int L_WASH = 2, L_LOAD = 3;

    /// <summary>Pixels: height of the rotors above the claws, and width of the hot air between them and the ground.</summary>
    internal const float ROTOR_TOP = 21, HAZE_WIDTH = 38;

    Sprite[] sleepF, flyF, aimF;

    /// <summary>Picture of what the drone carries.</summary>
    SpriteRenderer load;

    /// <summary>Whether the drone rested on its pad when it was last drawn.</summary>
    bool parked = true;

    /// <summary>Where the drone looks: −1 left, 1 right.</summary>
    int facing = 1;
    float animT;

    bool ClawsOpen => !scared && (state == St.Drop || !carrying && state is St.AimNode or St.DownNode or St.Grab);

    void BuildPicture()
    {
        (sleepF, flyF, aimF) = (Tex.Frames("drone_sleep"), Tex.Frames("drone_fly"), Tex.Frames("drone_aim"));
        TakeBand(BAND_ROBOT, ROBOT_SLOTS);
        MakeSprite(sleepF, Band + L_MAIN);
        load = Object.AddSprite("load", World.LitMaterial, Band + L_LOAD, Tex.One("ore_chunk"), shown: false);
        var haze = HeatHaze.Attach(Object, HAZE_WIDTH, on: () => !parked, strength: () => Cfg.droneHaze,
            top: () => Pos.Y + ROTOR_TOP, front: [Spr, load]);
        if (!haze.Lives()) return;

        // At the belt the load is drawn among the loads there, behind the haze, which therefore leaves it out.
        haze.KeepInWorld = picture => picture == load && AtBelt;
        haze.CutOut(load, () => AtBelt);
    }

    void Animate(float dt)
    {
        animT += dt;
        parked = Resting;
        Spr.Order = parked ? belt.Band + L_PARKED : Band + L_MAIN;
        var (sheet, rate) = parked ? (sleepF, SLEEP_RATE) : ClawsOpen ? (aimF, AIM_RATE) : (flyF, scared ? SHY_RATE : FLY_RATE);
        if (sheet.Length > 0) Spr.Sprite = sheet[(int)(rate * animT) % sheet.Length];
        if (Math.Abs(vel.X) > TURNS_AT) facing = Math.Sign(vel.X);
        Spr.FlipX = facing < 0;
        ShowLoad();
    }

    void ShowLoad()
    {
        load.Enabled = carrying;
        if (!carrying) return;
        load.Order = AtBelt ? belt.Band + L_ON_PLATE : Band + L_LOAD;
        load.Object.LocalPosition = new(0, GRIP_BITE - cargoTop);
    }

    void ApplyPosition() => Object.Position = Resting ? pos : pos + new Vector2(0, BOB * Maths.Sin(BOB_RATE * animT));
}
