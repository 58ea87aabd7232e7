namespace Tarnwel;

/// <summary>
/// What is drawn of a walking machine: chassis, body and head, or one whole picture. Its owner dresses it once and
/// tells it every frame what the machine does. One unit is one pixel of its sheets.
/// </summary>
public sealed partial class Rig
{
    /// <summary>How a machine works with its tool. Hold: the tool goes out once and stays there; the others repeat.</summary>
    public enum Tool { Swing, Push, Circle, Hold }

    /// <summary>Maximum seconds by which a machine's loops run ahead of another's.</summary>
    const float PHASE_SPREAD = 37;

    /// <summary>Stands for the time of something that doesn't go on. A loaded machine's times may lie before 0.</summary>
    const float NEVER = float.NegativeInfinity;

    /// <summary>The direction to face; the rig may still be turning.</summary>
    public int Facing = 1;

    readonly SceneObject owner;
    readonly Material material;
    readonly SpriteRenderer chassis, body, head;

    /// <summary>Seconds by which the machine's loops run ahead, so that machines side by side don't move in step.</summary>
    readonly float idlePhase;

    WholeBody whole;

    /// <summary>Number in Seat.GLASS of the colour in which the glass of a whole picture is painted; 0 leaves it as drawn.</summary>
    int glass;

    /// <param name="order">Sorting order of the chassis; body and head take the two above it.</param>
    /// <param name="onShow">Whether the machine is only shown, by a tool or a test stand, and so must not throw the party's dice.</param>
    public Rig(SceneObject parent, Material material, int order, bool onShow = false)
    {
        owner = parent;
        this.material = material;
        chassis = MakeLayer("chassis", parent, order);
        body = MakeLayer("body", parent, order + 1);
        head = MakeLayer("head", parent, order + 2);
        idlePhase = (onShow ? Vary(0, 1) : Dice.value) * PHASE_SPREAD;
    }

    /// <summary>Whether the machine is one whole picture, as walkers are, instead of chassis, body and head.</summary>
    public bool IsWhole => whole != null;

    /// <summary>Seconds on the clock by which the rig moves: the world's, or the real one if it also moves in a pause.</summary>
    float Clock => Unscaled ? (float)Time.RealNow : WorldTime.Now;

    /// <summary>Puts on three sheets; body and head are in their places at once, without gliding there.</summary>
    public void Assemble(string headSheet, string bodySheet, string chassisSheet, Vector2 bodyMount, Vector2 headMount)
    {
        Set(headSheet, bodySheet, chassisSheet, bodyMount, headMount);
        SnapMounts();
        Lift(bob: 0);
    }

    /// <summary>Puts on three sheets; body and head glide to their places, unless the body is to snap there.</summary>
    public void Restyle(string headSheet, string bodySheet, string chassisSheet, Vector2 bodyMount, Vector2 headMount,
        bool snapBody)
    {
        Set(headSheet, bodySheet, chassisSheet, bodyMount, headMount);
        if (snapBody) (shownBody, bodyVel) = (bodyMount, default);
        mountClock = Clock;
        Lift(Bobbed);
    }

    /// <summary>Turns the rig into a walker that is drawn as a whole.</summary>
    public void AssembleWhole(WalkerSheet sheet)
    {
        if (whole?.Sheet != sheet)
        {
            var last = whole;
            whole = new(owner, material, chassis.Order, sheet);
            whole.Paint(glass);
            if (last != null)
            {
                // The new picture is shown or hidden like the one that it replaces.
                whole.SetVisible(last.Renderer.Enabled);
                whole.PilotShown = last.PilotShown;
                last.Destroy();
            }
        }
        whole.SetOffset(default);
        chassis.Enabled = body.Enabled = head.Enabled = false;
        Recolor();
    }

    SpriteRenderer MakeLayer(string name, SceneObject parent, int order) => parent.AddSprite(name, material, order);
}
