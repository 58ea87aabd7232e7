namespace Tarnwel;

/// <summary>
/// A walker drawn as a whole, its legs once more on top to be tinted by their heat, and the pilot's helmet. Starts
/// and stops have drawings of their own, so when it halts, its picture walks on to a step from which it can come to rest.
/// </summary>
public sealed partial class WholeBody
{
    readonly SceneObject root;
    readonly SpriteRenderer sr, legsR, pilotR;

    /// <summary>Number of the glass's colour in Seat.GLASS; 0 for the drawn one.</summary>
    int glass;
    int facing = 1;
    bool pilotShown = true;
    Vector2 offset;

    // What is shown now: the joints' table, its frame, and how many pixels farther ahead the pilot sits.
    sbyte[] shownJoints;
    int shownFrame, shownDx;

    public WholeBody(SceneObject parent, Material material, int order, WalkerSheet sheet)
    {
        Sheet = sheet;
        root = new("whole", parent);
        sr = MakeLayer("body", material);
        legsR = MakeLayer("legs", material);
        pilotR = MakeLayer("pilot", material);
        SetOrder(order);
        (walk, idle) = (sheet.Prefix + "_walk", sheet.Prefix + "_idle");
        stop = Many(sheet.StopReal.Length, i => sheet.Prefix + StopName(i));
        start = Array.ConvertAll(START, end => sheet.Prefix + end);
        LoadLegs();
        LoadHelmet();
        Show(Frame(idle, 0), idleL, k: 0, sheet.IdleDy[0], sheet.JointsIdle, dx: 0);
        ShowHelmet(0);
    }

    public WalkerSheet Sheet { get; }
    public SpriteRenderer Renderer => sr;

    /// <summary>Number of frames in the walk cycle.</summary>
    public int WalkLen => Sheet.Walk;

    /// <summary>Pixels by which the body is raised in the shown picture. Whatever rides on the walker must follow.</summary>
    public int Bob { get; private set; }

    /// <summary>Number of the walk's frame that is shown, or that the start's frame counts as; 0 while the walker stops or rests.</summary>
    public int Step { get; private set; }

    /// <summary>The layers that sink into sand.</summary>
    public IReadOnlyList<SpriteRenderer> Low => field ??= [sr, legsR];

    public bool PilotShown
    {
        get => pilotShown;
        set
        {
            pilotShown = value;
            pilotR.Enabled = value && sr.Enabled;
        }
    }

    /// <summary>Paints the glass in the colour of a player's seat.</summary>
    /// <param name="glass">number of the colour in Seat.GLASS; 0 leaves the glass as it is drawn</param>
    public void Paint(int glass)
    {
        if (glass == this.glass) return;
        this.glass = glass;
        LoadHelmet();
        ShowHelmet(0);
    }

    /// <summary>Turns the walker to the left (−1) or to the right. A picture that is ahead of its owner stays where it is.</summary>
    public void Face(int face)
    {
        int was = facing;
        facing = Maths.Side(face);
        ahead *= was * facing;
        sr.FlipX = legsR.FlipX = pilotR.FlipX = facing < 0;
        PlacePilot();
    }

    public void SetOrder(int order)
    {
        sr.Order = order;
        legsR.Order = Sheet.JetOverBody ? PackSaddle.Front(order) : order + 1;
        pilotR.Order = order + 1;
    }

    public void SetOffset(Vector2 d)
    {
        offset = d;
        PlaceRoot();
    }

    void PlaceRoot() => root.LocalPosition = offset + new Vector2(Ahead * facing, 0);

    public void SetVisible(bool on)
    {
        sr.Enabled = legsR.Enabled = on;
        pilotR.Enabled = on && pilotShown;
    }

    /// <summary>Colours the walker. The legs take the colour of heat as well.</summary>
    public void SetColors(Color tint, Color heat)
    {
        sr.Color = pilotR.Color = tint;
        legsR.Color = tint * heat;
    }

    /// <summary>Adds the layer of the tinted legs to the list, or the others; only those that are shown.</summary>
    public void Layers(List<SpriteRenderer> into, bool legs)
    {
        if (legs && legsR.Enabled) into.Add(legsR);
        if (legs) return;
        if (sr.Enabled) into.Add(sr);
        if (pilotR.Enabled) into.Add(pilotR);
    }

    /// <summary>Returns a place that glows in the heat, like Rig.WholeJoint, but always for a walker that faces right.</summary>
    /// <param name="j">0 and 1 are on the walker's near side, 2 and 3 on its far one.</param>
    public Vector2 Joint(int j)
    {
        j = Math.Clamp(j, 0, 3);
        // The table has x and y of all four joints for each frame.
        int at = 8 * shownFrame + 2 * j;
        if (shownJoints != null && at + 1 < shownJoints.Length) return new(shownJoints[at] + Ahead, shownJoints[at + 1]);
        // A frame that the table lacks: a little below the hip of that side.
        return new(Ahead + (j < 2 ? -3 : 4), Sheet.HipY - 12 + Bob);
    }

    public void Destroy() => root.Discard();

    SpriteRenderer MakeLayer(string name, Material material) => root.AddSprite(name, material);

    /// <summary>Shows a frame of the walker, and frame k of its legs.</summary>
    /// <param name="body">Null leaves the last one.</param>
    /// <param name="dy">pixels by which the hull is raised in it</param>
    /// <param name="dx">pixels by which the pilot sits farther ahead</param>
    void Show(Sprite body, Sprite[] legs, int k, int dy, sbyte[] joints, int dx)
    {
        (shownJoints, shownFrame, shownDx) = (joints, k, dx);
        if (body != null) sr.Sprite = body;
        if (legs.Length > 0) legsR.Sprite = legs[Math.Clamp(k, 0, legs.Length - 1)];
        Bob = dy;
        PlacePilot();
        PlaceRoot();
    }

    void PlacePilot() =>
        pilotR.Object.LocalPosition = new((Sheet.PilotHead.X + shownDx) * facing, Sheet.PilotHead.Y + Bob);
}
