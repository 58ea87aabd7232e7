namespace Tarnwel;

/// <summary>
/// A jet of fire: a string of nodes that fly from its owner's mouth until they burn out, land or meet a creature. The nodes
/// matter in play, so nothing about them is random. Everything that they throw off is only shown.
/// </summary>
[NotSaved("струя огня: гаснет вместе с миром")]
public sealed partial class Flamethrower : Component
{
    /// <summary>A piece of the jet. Thickness: factor on its width. Joined: whether it is joined to the node before it.</summary>
    record struct Node(Vector2 At, Vector2 Speed, float Age, float Thickness, bool Joined);

    /// <summary>Maximum number of nodes; Flamethrower.glsl has room for as many.</summary>
    const int MAX_NODES = 48;

    /// <summary>Seconds of one step of the simulation.</summary>
    const float STEP = 1f / 60;

    /// <summary>Maximum number of steps in a frame: as many as LONGEST_FRAME has.</summary>
    const int MAX_STEPS = 6;

    /// <summary>Maximum seconds of a frame that are simulated.</summary>
    const float LONGEST_FRAME = 0.1f;

    /// <summary>Share by which the first node of a burst is fatter, and the rate at which that wears off.</summary>
    const float BURST_FAT = 0.9f, BURST_FADE = 9;

    /// <summary>Radians within which the jet trembles, and how often it does per second.</summary>
    const float TREMBLE = 0.05f, TREMBLE_RATE = 9;

    /// <summary>Pixels above the ground line at which fire has landed.</summary>
    const float TOUCHDOWN = 0.5f;

    public Profile Prof;

    /// <summary>
    /// Returns the share of the way between two points at which something stops the flame; negative if nothing does.
    /// Null if only creatures and the ground stop it. Nothing sets it so far.
    /// </summary>
    public Func<Vector2, Vector2, float> Block;

    /// <summary>The nodes, in the order of their launch.</summary>
    readonly Node[] jet = new Node[MAX_NODES];

    /// <summary>Number of nodes that fly now: the first ones in "jet".</summary>
    int nodes;

    /// <summary>The jet's sorting order.</summary>
    int order;

    /// <summary>acc: seconds still to be simulated. clock: seconds simulated in all. shot: seconds in this burst.</summary>
    float acc, clock, shot;

    /// <summary>True if the jet fired in the last step.</summary>
    bool was;

    /// <summary>Side to which the last node was launched, −1 or 1.</summary>
    int side;

    Vector2 mouth;
    float ground;

    /// <summary>True while flame is in the air.</summary>
    public bool Streaming => nodes > 0;

    /// <summary>
    /// True while something still burns. Drops of fire that fall off the jet can prolong that. They are random and differ between
    /// two players' machines: never let a rule of the game depend on it.
    /// </summary>
    public bool Busy => Streaming || poolLive;

    public static Flamethrower Create(SceneObject parent, int order, Profile prof)
    {
        var flame = new SceneObject("flamethrower", parent).Add<Flamethrower>();
        (flame.Prof, flame.order) = (prof, order);
        flame.Build();
        return flame;
    }

    /// <summary>Moves the jet on. Its owner calls this once a frame.</summary>
    /// <param name="fire">Whether new flame comes out.</param>
    /// <param name="at">The mouth, out of which it comes.</param>
    /// <param name="dir">Direction in which it flies, of length 1.</param>
    /// <param name="shown">False to draw nothing; the flame goes on burning all the same.</param>
    public void Tick(float dt, bool fire, Vector2 at, Vector2 dir, float groundY, bool shown)
    {
        (ground, mouth) = (groundY, at);
        acc += Math.Min(dt, LONGEST_FRAME);
        for (int steps = 1; acc >= STEP; steps++)
        {
            acc = steps < MAX_STEPS ? acc - STEP : 0;
            Step(fire, dir);
        }
        Draw(shown);
    }

    void Step(bool fire, Vector2 dir)
    {
        clock += STEP;
        MoveNodes();
        if (!fire) shot = 0;
        else if (nodes < MAX_NODES) Launch(dir);
        was = fire;
        BurnPool();
        MoveDebris();
        if (Creatures) Scorch(STEP);
    }

    /// <summary>Moves all nodes. Where one is lost, the next is no longer linked, so that the flame has a gap.</summary>
    void MoveNodes()
    {
        int kept = 0;
        bool broken = false;
        for (int i = 0; i < nodes; i++)
        {
            var node = jet[i];
            node.Joined &= !broken;
            broken = !Fly(ref node);
            if (!broken) jet[kept++] = node;
        }
        nodes = kept;
    }

    /// <summary>Moves a node. Returns false when it is spent.</summary>
    bool Fly(ref Node node)
    {
        var from = node.At;
        node.Speed = (node.Speed - new Vector2(0, Prof.Gravity * STEP)) * Maths.Exp(-Prof.Drag * STEP);
        node.At += node.Speed * STEP;
        node.Age += STEP;
        if (node.Age >= Prof.Life || Stopped(from, node)) return false;

        bool landed = node.At.Y <= ground + TOUCHDOWN;
        if (landed) Land(node);
        else Shed(node);
        return !landed;
    }

    /// <summary>Adds a node at the mouth.</summary>
    void Launch(Vector2 dir)
    {
        shot += STEP;
        float tremble = (Maths.Perlin(clock * TREMBLE_RATE, 3.3f) - 0.5f) * TREMBLE;
        float fat = 1 + BURST_FAT * Maths.Exp(-BURST_FADE * shot);
        // When its owner turns around, what he has fired before flies on the other way: a link would be a bar of fire between both.
        bool linked = was && Streaming && side == Maths.Side(dir.X);
        side = Maths.Side(dir.X);
        jet[nodes] = new(mouth, Maths.Rotate(dir, tremble) * Prof.Speed, Age: 0, fat, linked);
        nodes++;
    }

    /// <summary>Returns the share of the way from a to b at which it is nearest to p.</summary>
    static float Along(Vector2 a, Vector2 b, Vector2 p) =>
        (b - a).LengthSquared() is var squared and >= 1e-6f ? Maths.Clamp01(Vector2.Dot(p - a, b - a) / squared) : 0;

    /// <summary>Whether a point lies in the flame, or at most extra pixels beside it.</summary>
    public bool Touches(Vector2 p, float extra)
    {
        for (int i = 1; i < nodes; i++)
        {
            var (a, b) = (jet[i - 1], jet[i]);
            float t = Along(a.At, b.At, p), grown = Maths.Pow(Maths.Lerp(a.Age, b.Age, t) / Prof.Life, Prof.Taper);
            float width = Maths.Lerp(Prof.WidthStart, Prof.WidthEnd, grown) * b.Thickness + extra;
            if (b.Joined && (Maths.Lerp(a.At, b.At, t) - p).Length() <= width) return true;
        }
        return false;
    }
}
