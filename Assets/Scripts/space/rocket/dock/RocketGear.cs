using static Tarnwel.RocketGearData;

namespace Tarnwel;

/// <summary>
/// What unfolds from the rocket's hangar: its gate, a gangway with a winch (the knob) on its nose, a mast, and a lift. Its owner
/// sets in every frame how far each of them is out.
/// </summary>
public sealed partial class RocketGear
{
    /// <summary>Places of the hangar's gate and of its inner wall, in pixels from the rocket's axis.</summary>
    public const float NICHE_OUT = -33, NICHE_IN = -18;

    /// <summary>Pixels from the rocket's axis to the gangway's two ends, to the mast and to the lift's middle.</summary>
    public const float GANG_X0 = -112, GANG_X1 = -20, MAST_X = -109, LIFT_X = RocketGearData.LiftX;

    /// <summary>Heights in pixels of the hangar's floor, and of the lift's floor when it is down.</summary>
    public const float FLOOR = RocketGearData.Floor, LIFT_DOWN = 3;

    /// <summary>Half the lift's width in pixels.</summary>
    public const float LIFT_HALF = RocketGearData.LiftHalf;

    /// <summary>Share of the gangway's movement in which first the knob rises.</summary>
    const float RISE_SHARE = 0.3f;

    /// <summary>Shares of the mast's movement: first the knob unfolds, and then the mast itself, before the lift does.</summary>
    const float UNPACK_SHARE = 0.3f, LADDER_SHARE = 0.5f;

    /// <summary>Share of a movement from which the knob overshoots, and by how much.</summary>
    const float OVERSHOOT_FROM = 0.75f, OVERSHOOT = 0.03f;

    /// <summary>Sorting order of the lift, which is drawn in front of its riders.</summary>
    public const int ORDER_LIFT = 7047;

    /// <summary>Sorting order of the knob, counted from the gear's, if there is no command module.</summary>
    const int KNOB_WITHOUT_MODULE = 10;

    /// <summary>How far gate, gangway and mast are out, 0 to 1.</summary>
    public float Gate, Gangway, Mast;

    /// <summary>The height of the lift's floor above the rocket's base.</summary>
    public float LiftY = FLOOR;

    /// <summary>Whether a lift hangs on the mast. On the platform the mast is only a ladder.</summary>
    public bool LiftShown;

    /// <summary>The rocket's command module, and the parts of the gear.</summary>
    readonly SpriteRenderer cmd, gang, mast, lift, knob;

    /// <summary>The command module with its gate opening.</summary>
    readonly Sprite[] gate;

    readonly Sprite[] gangF = Tex.Frames("rocket_gangway"), mastF = Tex.Frames("rocket_mast");
    readonly Sprite[] knobF = Tex.Frames("rocket_knob"), liftF = Tex.Frames("rocket_lift");

    /// <summary>The command module's own picture, while it shows the gate's.</summary>
    Sprite cmdOwn;

    /// <param name="plug">Rows that are missing at the bottom of the module's picture.</param>
    public RocketGear(SceneObject parent, SpriteRenderer cmd, int plug, int order)
    {
        SpriteRenderer Piece(string name, int at)
        {
            var piece = parent.AddSprite(name, World.LitMaterial, at, shown: false);
            OrbitView.Add(piece.Object);
            return piece;
        }

        this.cmd = cmd;
        gate = Array.ConvertAll(Tex.Frames("starship_cmd_gate"), frame => RocketAssembly.Unplugged(frame, plug));
        (gang, mast, lift) = (Piece("rocket_gangway", order), Piece("rocket_mast", order), Piece("rocket_lift", ORDER_LIFT));
        knob = Piece("rocket_knob", cmd.Lives() ? cmd.Order + 1 : order + KNOB_WITHOUT_MODULE);
        mask = NicheMask(parent);
    }

    /// <summary>How far the knob has risen, 0 to 1.</summary>
    public float Rise => Maths.Clamp01(Gangway / RISE_SHARE);

    /// <summary>How far the gangway itself is out, 0 to 1.</summary>
    public float Bridge => Maths.Clamp01((Gangway - RISE_SHARE) / (1 - RISE_SHARE));

    /// <summary>How far the knob has unfolded, 0 to 1.</summary>
    public float Unpack => Maths.Clamp01(Mast / UNPACK_SHARE);

    /// <summary>How far the mast itself is out, 0 to 1.</summary>
    public float Ladder => Maths.Clamp01((Mast - UNPACK_SHARE) / (LiftShown ? LADDER_SHARE : 1 - UNPACK_SHARE));

    /// <summary>How far the lift has unfolded, 0 to 1.</summary>
    public float LiftOut =>
        LiftShown ? Maths.Clamp01((Mast - UNPACK_SHARE - LADDER_SHARE) / (1 - UNPACK_SHARE - LADDER_SHARE)) : 0;

    /// <summary>Returns the frame for a share of a movement. The first frame shows only at 0.</summary>
    public static int Frame(float k, int frames) => Maths.CeilInt(Maths.Clamp01(k) * (frames - 1));

    /// <summary>Eases a movement from 0 to 1, with a small overshoot near its end.</summary>
    public static float Settle(float u)
    {
        if (u is <= OVERSHOOT_FROM or >= 1) return Ease.Smooth(u);
        return Ease.Smooth(u) + OVERSHOOT * Maths.Sin((u - OVERSHOOT_FROM) / (1 - OVERSHOOT_FROM) * MathF.PI);
    }

    /// <summary>Shows the gear of a rocket whose axis and base are at this place.</summary>
    public void Place(float x, float y)
    {
        var foot = Maths.Round(x, y);
        ShowGate(Gate);
        Show(gang, gangF, Gangway > 0, Bridge, foot + new Vector2(BridgeLeft + BridgeW / 2f, BridgeBottom));
        Show(mast, mastF, Unpack >= 1, Ladder, foot + new Vector2(MastLeft + MastW / 2f, MastBottom));
        Show(lift, liftF, LiftOut > 0, LiftOut, foot + new Vector2(LiftLeft + LiftW / 2f, Maths.Round(LiftY) - LiftDeckRow - 1));
        ShowKnob(foot);
        mask.Object.Position = foot + new Vector2(NICHE_IN, 0);
        PlaySounds(foot.X, foot.Y);
    }

    public void Destroy()
    {
        Unclip();
        ShowGate(0);
        foreach (var piece in (Component[])[gang, mast, lift, knob, mask]) piece.Alive()?.Object.Discard();
    }

    static void Show(SpriteRenderer piece, Sprite[] frames, bool on, float k, Vector2 at)
    {
        piece.Enabled = on && frames.Length > 0;
        if (piece.Enabled) (piece.Sprite, piece.Object.Position) = (frames[Frame(k, frames.Length)], at);
    }

    void ShowGate(float open)
    {
        if (!cmd.Lives() || gate.Length == 0) return;
        if (open > 0) (cmdOwn, cmd.Sprite) = (cmdOwn ?? cmd.Sprite, gate[Frame(open, gate.Length)]);
        else if (cmdOwn != null) (cmd.Sprite, cmdOwn) = (cmdOwn, null);
    }

    /// <summary>Shows the knob. While it is packed, it is cut off at the hangar's floor and at its inner wall.</summary>
    void ShowKnob(Vector2 foot)
    {
        // Left and lower edge of the knob's picture, columns of it that show, and rows at its bottom that are cut off.
        int left = Nose[Frame(Bridge, BridgeFrames)] - KnobW / 2;
        int low = (int)FLOOR - KnobFull + Maths.RoundInt(PackH * (1 - Settle(Unpack)) * Settle(Rise));
        var (wide, sunk) = Unpack > 0 ? (KnobW, 0) : (Math.Min((int)NICHE_IN - left, KnobW), Math.Max((int)FLOOR - low, 0));
        knob.Enabled = Gangway > 0 && knobF.Length > 0 && wide > 0 && sunk < KnobH;
        if (!knob.Enabled) return;
        knob.Sprite = knobF[Maths.RoundInt(Maths.Clamp01(Settle(Unpack)) * (knobF.Length - 1))];
        knob.ShownPart = new(0, sunk, wide, KnobH - sunk);
        knob.Object.Position = foot + new Vector2(left, low) + knob.Sprite.PivotPixels;
    }
}
