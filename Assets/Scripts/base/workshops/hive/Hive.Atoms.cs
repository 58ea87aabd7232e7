namespace Tarnwel;

// Atoms gather at an arm's tip and are thrown onto the frame of the rocket's nose. They are only shown.
public partial class Hive
{
    /// <summary>Maximum number of atoms at a time.</summary>
    const int POOL = 320;

    /// <summary>Rows below and above the frame's top row in which an atom should land.</summary>
    const int AIM_BELOW = 6, AIM_ABOVE = 3;

    /// <summary>
    /// Maximum number of the frame's pixels (ribs) that are picked at random to find one in those rows. The last one is taken
    /// wherever it is.
    /// </summary>
    const int AIM_TRIES = 17;

    /// <summary>How fast an atom follows its arm, per second.</summary>
    const float FOLLOW = 14;

    /// <summary>Seconds in which an atom heats up.</summary>
    const float HEAT_TIME = 0.3f;

    struct Atom
    {
        /// <summary>The arm that holds the atom; null once it is thrown.</summary>
        public Arm Owner;

        /// <summary>Bias: from the arm's tip to the atom. From, To: ends of its flight.</summary>
        public Vector2 Pos, Bias, From, To;

        /// <summary>
        /// Seconds since the atom was picked up or thrown, seconds of the flight, and the height in pixels of its arc.
        /// </summary>
        public float Age, Dur, Arc;
        public Color Tint;
    }

    /// <summary>The atoms; only the first "live" of them are in use.</summary>
    readonly Atom[] atoms = new Atom[POOL];
    int live;
    WorkshopDots atomDots;

    /// <summary>Seconds on the world's clock at which a throw, and a landing, was last heard.</summary>
    float throwSnd, nodeSnd;

    /// <summary>Gives an arm one more atom to hold, unless all are in use or the frame has no pixels to throw it at.</summary>
    void Emit(Vector2 at, Color color, Arm by)
    {
        if (ribs.Count > 0 && live < POOL)
            atoms[live++] = new() { Owner = by, Pos = at, Bias = new(Vary(-2, 2), Vary(-2, 2)), Tint = color };
    }

    /// <summary>Throws all atoms that an arm holds onto the frame.</summary>
    void Release(Arm arm)
    {
        foreach (ref var atom in atoms.AsSpan(0, live))
        {
            if (atom.Owner != arm) continue;
            (atom.Owner, atom.From, atom.To) = (null, atom.Pos, RibNearTop());
            (atom.Age, atom.Dur, atom.Arc) = (0, Vary(0.22f, 0.4f), Vary(2, 7));
            PlayPaced("hive_throw", 0.12f, ref throwSnd);
        }
    }

    Vector2 RibNearTop()
    {
        var rib = SharedRandom.Pick(ribs);
        for (int i = 1; i < AIM_TRIES && (rib.Y < frameRows - AIM_BELOW || rib.Y > frameRows + AIM_ABOVE); i++)
            rib = SharedRandom.Pick(ribs);
        return rib + new Vector2(0, TABLE_Y);
    }

    /// <summary>Moves and draws the atoms, and draws the clouds into which the builders melt.</summary>
    void Particles(float dt)
    {
        atomDots.Begin();
        for (int i = live - 1; i >= 0; i--)
        {
            ref var atom = ref atoms[i];
            atom.Age += dt;
            if (atom.Owner != null) Follow(ref atom, dt);
            else if (atom.Age < atom.Dur) Fly(ref atom, dt);
            else
            {
                PlayPaced("hive_node", 0.05f, ref nodeSnd);
                sparks.Landing(atom.To);
                atom = atoms[--live];
            }
        }
        foreach (var bay in bays)
            foreach (var mote in bay.Cloud) atomDots.Put(mote.P, MoteColor(mote), inFront: false);
        atomDots.End();
    }

    void Follow(ref Atom atom, float dt)
    {
        atom.Pos = Maths.Lerp(atom.Pos, atom.Owner.Grip + atom.Bias, Ease.Approach(FOLLOW * dt));
        atomDots.Put(atom.Pos, Color.Lerp(atom.Tint, HOT, atom.Age / HEAT_TIME), inFront: false);
    }

    void Fly(ref Atom atom, float dt)
    {
        float k = atom.Age / atom.Dur;
        atom.Pos = Maths.Lerp(atom.From, atom.To, Ease.Smooth(k)) + new Vector2(0, Maths.Sin(Maths.PI * k) * atom.Arc);
        atomDots.Put(atom.Pos, Color.Lerp(HOT, WHITE_HOT, k), inFront: false);
        if (HappensNow(perSecond: 36, dt)) sparks.Trail(atom.Pos);
    }
}
