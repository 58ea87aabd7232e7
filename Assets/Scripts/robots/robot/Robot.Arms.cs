namespace Tarnwel;

// A planter digs with a long arm, then sows with another; a harvester reaches for the crown with tendrils.
public partial class Robot
{
    /// <summary>What the planter's digging arm (a tentacle) does.</summary>
    enum Tent { Hidden, Out, Work, Back }

    /// <summary>Sheets of the digging arm and of the sowing arm.</summary>
    const string ARM_SPADE = "garden_spade_arm", ARM_SEED = "garden_seed_arm";

    /// <summary>Frames in which the digging arm reaches out, and in which it digs; the rest fold it back.</summary>
    const int SPADE_OUT = 8, SPADE_WORK = 24;

    /// <summary>Scoops that the digging frames show.</summary>
    const int SPADE_SCOOPS = 3;

    /// <summary>Frames per second of the digging arm and of the sowing arm.</summary>
    const float SPADE_FPS = 10, SEED_FPS = 11;

    /// <summary>The body puts its own arm away before a long one comes out: frames per second, and number of frames.</summary>
    const float STOW_FPS = 10, STOW_FRAMES = 7;

    /// <summary>
    /// SPADE_AHEAD: pixels from the robot to its long arms in the open. DOME_AHEAD: pixels from the arms to the tree's middle
    /// when they work in its dome.
    /// </summary>
    const float SPADE_AHEAD = 26, DOME_AHEAD = 18;

    /// <summary>Share of the planting time that is digging; the rest is sowing.</summary>
    const float DIG_SHARE = 0.5f;

    /// <summary>Pixels from the tree within which a harvester reaches for the crown.</summary>
    const float CROWN_NEAR = 160;

    /// <summary>The pictures of these arms, which begin at the shoulder of the drawing that is shown: see RobotLook.</summary>
    static Sprite[] SpadeFrames => Tex.Frames(RobotLook.Sheet(ARM_SPADE));
    static Sprite[] SeedFrames => Tex.Frames(RobotLook.Sheet(ARM_SEED));

    Tent spade;

    /// <summary>spadeT: frames since "spade" last changed. seedT: frames of the sowing arm. chore: seconds of planting.</summary>
    float spadeT, seedT, chore;

    /// <summary>True while the robot wants to dig.</summary>
    bool spadeWant;

    /// <summary>True while the sowing arm moves, and after it has sown.</summary>
    bool seeding, seedDone;

    void PlanterArms(float dt)
    {
        bool plants = Job == Role.Planter && working;
        chore = plants ? chore + dt : 0;
        // True once the digging arm hands over to the sowing arm. A planter on a test stand sows in the second step of its demo.
        bool handOff = plants && (demoT > 0 ? demoStep == 1 : chore > GameConfig.I.tree.plantTime * DIG_SHARE);
        if (Job != Role.Planter && spade == Tent.Hidden && !seeding && rig.Stow <= 0) return;
        ShowSpade(dt, plants && !handOff, handOff);
        ShowSeeding(dt, handOff);
    }

    void ShowSpade(float dt, bool on, bool handOff)
    {
        spadeWant = on;
        if (!spadeArm.Lives() || SpadeFrames is not { Length: > SPADE_OUT + SPADE_WORK } spadeFrames) return;
        float before = spadeT;
        spadeT += dt * SPADE_FPS;
        if (on && spade == Tent.Hidden && rig.Stow >= 1) (spade, spadeT) = (Tent.Out, 0);
        else if (!on && spade == Tent.Work && handOff)
        {
            // It finishes its scoop first.
            const int SCOOP = SPADE_WORK / SPADE_SCOOPS;
            if ((int)(spadeT / SCOOP) > (int)(before / SCOOP)) spade = Tent.Hidden;
        }
        else if (!on && spade is Tent.Out or Tent.Work) (spade, spadeT) = (Tent.Back, 0);
        if (spade == Tent.Out && spadeT >= SPADE_OUT) (spade, spadeT) = (Tent.Work, spadeT - SPADE_OUT);
        if (spade == Tent.Back && spadeT >= spadeFrames.Length - SPADE_OUT - SPADE_WORK) spade = Tent.Hidden;
        int frame = spade switch
        {
            Tent.Out => (int)spadeT,
            Tent.Work => SPADE_OUT + (int)spadeT % SPADE_WORK,
            _ => SPADE_OUT + SPADE_WORK + (int)spadeT,
        };
        ShowArm(spadeArm, spadeFrames, frame, spade != Tent.Hidden);
    }

    void ShowSeeding(float dt, bool on)
    {
        if (!seedArm.Lives() || SeedFrames is not { Length: > 0 } seedFrames) return;
        if (on && !seeding && !seedDone && spade == Tent.Hidden)
        {
            (seeding, seedT) = (true, 0);
            Sfx.At("sow_plant", X);
        }
        bool stowed = spadeWant || spade != Tent.Hidden || seeding;
        rig.Stow = Maths.Toward(rig.Stow, stowed ? 1 : 0, dt * STOW_FPS / STOW_FRAMES);
        if (seeding)
        {
            seedT += dt * SEED_FPS;
            if (seedT >= seedFrames.Length - 1) (seeding, seedDone) = (false, true);
        }
        else if (!on) seedDone = false;
        ShowArm(seedArm, seedFrames, (int)seedT, seeding || seedDone && on);
    }

    void ShowArm(SpriteRenderer arm, Sprite[] frames, int frame, bool shown)
    {
        arm.Enabled = shown;
        if (!shown) return;
        arm.Sprite = frames[Math.Clamp(frame, 0, frames.Length - 1)];
        arm.FlipX = rig.VisFacing < 0;
        arm.Object.LocalPosition = ArmAt;
    }

    /// <summary>Puts the long arms and the tendrils away at once.</summary>
    void FoldArms()
    {
        (spade, seeding, rig.Stow) = (Tent.Hidden, false, 0);
        spadeArm.Enabled = seedArm.Enabled = false;
        tend.Fold();
    }

    /// <summary>Place of the long arms relative to the robot: ahead of it, or beside the tree in its dome.</summary>
    Vector2 ArmAt
    {
        get
        {
            float x = facing * SPADE_AHEAD;
            if (AtTree && World.I.Alive()?.Tree.Alive() is { } tree) x = Maths.Round(tree.X) - X - DOME_AHEAD * facing;
            return new(x, rig.Raise.Y);
        }
    }

    /// <summary>Moves the harvester's tendrils: into the tree's crown, or into the air if the tree is far.</summary>
    void ShowTentacles(float dt, bool on)
    {
        if (!on && tend.Folded) return;
        var root = Pos + new Vector2(bodyJoint.X * facing, bodyJoint.Y + rig.Bobbed) + rig.Raise;
        if (World.I.Alive()?.Tree.Alive() is { } tree && Math.Abs(tree.X - X) <= CROWN_NEAR)
            tend.Step(dt, root, facing, tree.CrownAt, tree.CrownSpread, on);
        else tend.Step(dt, root, facing, crown: root + new Vector2(34 * facing, 44), spread: new(22, 18), on);
    }
}
