namespace Tarnwel;

public static partial class UnitFit
{
    /// <summary>
    /// A unit as the chosen parts make it. A number that can be tuned comes with the Joint that tunes it. Fields for what a unit
    /// lacks stay empty.
    /// </summary>
    public struct Shape
    {
        /// <summary>Names of the sheets. A unit that is drawn in one piece has only Chassis.</summary>
        public string Head, Body, Chassis;

        /// <summary>Places of body and head in pixels from the chassis's. The mounts below are counted from there too.</summary>
        public Vector2 BodyMount, HeadMount;

        /// <summary>Frames per second, pixels per second, and pixels of ground that one walk cycle covers.</summary>
        public float Fps, Speed, Stride;

        /// <summary>The sheet that shows a herd animal grazing; empty for other units.</summary>
        public string Feed;

        /// <summary>Pixels by which the whole unit is shifted sideways (x) and raised above the ground (y).</summary>
        public Vector2 Lift;
        public Joint BodyJoint, HeadJoint, LiftJoint, LampJoint;

        public Color LampTint;
        public Vector2 LampMount;
        public Joint VisorJoint;
        public Vector2 VisorMount;

        /// <summary>The tool's tip, and pixels by which it is moved in each frame of work; (0, 0) in the first.</summary>
        public Joint SparkJoint;
        public Vector2 SparkMount;
        public Joint[] SparkFrames;
        public Vector2[] SparkShift;

        /// <summary>
        /// BobEvery: pixels of walking between two bobs of the body; if BobHover, pixels by which a hovering body rises instead.
        /// </summary>
        public Joint BobJoint;
        public float BobEvery;
        public bool BobHover;

        // Pixels under a hovering chassis. DustAt: from the middle of its dust to the near edge of each of the two clouds. DustX: by
        // which dust and shimmering air are ahead of the chassis's middle. HazeRise, HazeHalf: height of that air, half its width.
        public Joint DustJoint;
        public float DustAt;
        public Joint DustXJoint;
        public float DustX;
        public Joint HazeJoint;
        public float HazeRise;
        public Joint HazeWJoint;
        public float HazeHalf;

        // Pixels by which parts are shifted sideways. LookShift: the head, for each pose of looking around. TurnAxis and
        // BodyTurnShift: the chassis and the body, for each frame of a turn. TurnJoint: the seconds of such a frame.
        public Joint[] LookJoints;
        public Joint TurnJoint;
        public Joint[] TurnAxisJoints;
        public float[] TurnAxis;
        public Joint[] BodyTurnJoints;
        public float[] BodyTurnShift;
        public float[] LookShift;

        /// <summary>Opacity of the chassis's flame.</summary>
        public Joint FlameAlphaJoint;
        public float FlameAlpha;

        /// <summary>The place from which HeadJoint counts: a robot's body, or the chassis (0, 0) of other units.</summary>
        public Vector2 HeadBase;

        /// <summary>Whether the sheets face left; all others face right.</summary>
        public bool Mirror;

        /// <summary>
        /// For a wreck that crawls, with electric arcs on it: its sheet, and its weapon, on which the arcs' colour depends. Aura
        /// is empty for all other units.
        /// </summary>
        public string Aura;
        public RobotParts.Weapon AuraWeapon;

        /// <summary>
        /// For wrecks that lie still. Flicker: the frames play forwards and backwards in turn. Torch, Drill: its torch burns, its
        /// drill turns.
        /// </summary>
        public bool Flicker, Torch, Drill;

        /// <summary>Hit points of a creature's parts; the shield has its own. Gear: an alien's chassis, a beast's legs or wings.</summary>
        public Joint HpHead, HpBody, HpGear, HpShield;
        public string ShieldTitle;

        /// <summary>Whether the unit is drawn in one piece.</summary>
        public readonly bool Whole => string.IsNullOrEmpty(Head);
    }
}
