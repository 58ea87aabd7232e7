namespace Tarnwel;

public sealed partial class DomeLounge
{
    /// <summary>What a room is made of. Places are pixels from the platform's left end and up from its deck.</summary>
    public sealed record Spec
    {
        public float DoorX, Floor;

        /// <summary>The ends between which a visitor can walk.</summary>
        public float WalkX0, WalkX1;

        /// <summary>The bench's place; NaN if the lounge has none.</summary>
        public float BenchX = float.NaN;

        /// <summary>Name of the picture of the inside.</summary>
        public string Room;

        /// <summary>Left edge of the picture of the inside.</summary>
        public float RoomX0;
        public string Ambience;

        /// <summary>Whether the room has a tree that glows and sheds leaves, a lamp, and dust in the air.</summary>
        public bool HasGarden;

        /// <summary>The middle of the tree's crown, and half its width and height.</summary>
        public Vector2 Crown, CrownHalf;
        public Vector2 Lamp;

        /// <summary>Corners of the box in which dust appears.</summary>
        public Vector2 DustMin, DustMax;

        /// <summary>Circle in which the dust must appear too; without a radius the whole box will do.</summary>
        public Vector2 DustCenter;
        public float DustRadius;

        /// <summary>The cryo pods' places and the height of their feet; null without pods.</summary>
        public float[] Pods;
        public float PodY;

        /// <summary>Where one stands at the locker, and where the suit hangs; the latter is NaN if there is no locker.</summary>
        public float Locker;
        public Vector2 LockerSuit = new(float.NaN, 0);

        /// <summary>The sheet whose pixels are the windows through the hull; null without windows.</summary>
        public string Windows;
    }

    public static readonly Spec Dome = new()
    {
        DoorX = 307, Floor = 7, WalkX0 = 307, WalkX1 = 385, BenchX = 365,
        Room = "secret_dome_in", RoomX0 = 280, Ambience = "dome_ambience",
        HasGarden = true, Crown = new(331, 44), CrownHalf = new(14, 7), Lamp = new(365, 36),
        DustMin = new(293, 12), DustMax = new(389, 52), DustCenter = new(341, 6), DustRadius = 43,
    };

    public static readonly Spec Cryo = new()
    {
        DoorX = 249, Floor = 0, WalkX0 = 121, WalkX1 = 249,
        Room = "secret_hab_in", RoomX0 = 107, Ambience = "cryo_ambience", Windows = "secret_hab_win",
        Pods = [132, 152, 172], PodY = 8, Locker = 220, LockerSuit = new(221, 8),
    };
}
