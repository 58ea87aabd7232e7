namespace Tarnwel;

// The mast, the scanner and the three arms as pictures.
public sealed partial class PadStation
{
    /// <summary>Number of frames of each movement, as tools/art paints them (InspectionArms, InspectionMast).</summary>
    const int GRAB_N = 16, YAW_N = 48, PUSH_N = 16, LIFT_N = 16, SHAKE_N = 13, CART_N = 4;

    /// <summary>First and last frame of the swing in which the arms are behind the rocket.</summary>
    const int BEHIND_FROM = 3, BEHIND_TO = 44;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_POST = -3, O_MAST = -2, O_CART = -1, O_BEHIND = -1, O_SCAN = 4, O_ARMS = 5, O_SPARKS = 6;

    /// <summary>
    /// Pixels from the cart's foot up to its lens, and from the post to the cable; and by how many the cable is shorter than the
    /// lens is high.
    /// </summary>
    const float CART_CAM = 11, CABLE_DX = 6, CABLE_SHORT = 6;

    /// <summary>
    /// An arm, and its pictures in each movement: it closes round the rocket (Grab), swings it round the mast (Yaw), shoves it away
    /// (Push), lifts it off the pad (Lift), and rattles it (Shake).
    /// </summary>
    sealed record Arm(SpriteRenderer Picture, Sprite[] Grab, Sprite[] Yaw, Sprite[] Push, Sprite[] Lift, Sprite[] Shake);

    readonly Arm[] arms = new Arm[ARMS];
    readonly Sprite[] cartF = Tex.Frames("orbital_scanner_cart");
    SpriteRenderer mast, post, cart, cable;
    LightCore.Lamps mastLamps, postLamps;

    void MakeParts()
    {
        mast = Part("orbital_mast", MastX, padTop, O_MAST);
        post = Part("orbital_scanner", PostX, padTop, O_POST);
        cable = Part("orbital_scanner_cable", PostX + CABLE_DX, padTop + 1, O_MAST);
        cart = Part(sheet: null, PostX, padTop, O_CART);
        for (int i = 0; i < ARMS; i++)
        {
            Sprite[] Move(string name) => Tex.Frames($"orbital_arm{i}_{name}");
            arms[i] = new(Part(sheet: null, MastX, padTop + ARM_BASE[i], O_ARMS),
                Move("grab"), [.. Move("yaw"), .. Move("yaw2")], Move("push"), Move("lift"), Move("shake"));
        }
        mastLamps = LightCore.Attach(mast, offset: 1, "orbital_mast");
        postLamps = LightCore.Attach(post, offset: 1, "orbital_scanner");
    }

    SpriteRenderer Part(string sheet, float x, float y, int order)
    {
        var part = root.AddSprite(sheet ?? "pad_part", World.LitMaterial, rocketOrder + order,
            sheet == null ? null : Tex.One(sheet));
        part.Object.Position = Maths.Round(x, y);
        return part;
    }

    /// <summary>Switches off the painted alarm lamps for good: the blinkers over them shine instead.</summary>
    void DarkenLamps()
    {
        mastLamps?.Set("тревога", 0);
        postLamps?.Set("тревога", 0);
    }

    void Place()
    {
        cart.Object.Position = new(Maths.Round(PostX), padTop + camH - CART_CAM);
        cart.Sprite = Tex.Pick(cartF, Maths.RoundInt(lensK * (CART_N - 1)));
        cable.Object.Scale = new(1, Math.Max(1, camH - CABLE_SHORT));
        for (int i = 0; i < ARMS; i++)
        {
            var (frames, frame) = Pose(i);
            bool behind = frames == arms[i].Yaw && frame is >= BEHIND_FROM and <= BEHIND_TO;
            arms[i].Picture.Sprite = Tex.Pick(frames, frame);
            arms[i].Picture.Order = rocketOrder + (behind ? O_BEHIND : O_ARMS);
        }
    }

    /// <summary>Returns the sheet and the frame in it that show an arm in its present movement.</summary>
    (Sprite[] Frames, int Frame) Pose(int i)
    {
        var arm = arms[i];
        return mode switch
        {
            Mode.Yaw => (arm.Yaw, YawFrame()),
            Mode.Push => (arm.Push, PushFrame()),
            Mode.Fly => (arm.Push, PUSH_N - 1),
            Mode.Back when modeT < BACK_PUSH => (arm.Push, PUSH_N - 1 - FrameAt(modeT / BACK_PUSH, PUSH_N)),
            Mode.Back when modeT < FOLD_AT => (arm.Yaw, YAW_N - 1 - FrameAt((modeT - BACK_PUSH) / RETURN_YAW, YAW_N)),
            Mode.Back => (arm.Grab, Maths.RoundInt((1 - (modeT - FOLD_AT) / GRAB_TIME) * (GRAB_N - 1))),
            Mode.Shake when Rattling => (arm.Shake, Maths.RoundInt((shakeDu / SHAKE_A + 1) / 2 * (SHAKE_N - 1))),
            Mode.Shake => (arm.Lift, Maths.RoundInt(liftK * (LIFT_N - 1))),
            _ => (arm.Grab, Maths.RoundInt(grabK[i])),   // grabK counts frames, not shares
        };
    }

    static int FrameAt(float share, int frames) => Maths.FloorInt(Maths.Clamp01(share) * (frames - 1));
}
