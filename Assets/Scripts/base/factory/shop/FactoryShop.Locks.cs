namespace Tarnwel;

// Padlocks on the heads that can't be ordered yet.
public partial class FactoryShop
{
    /// <summary>Sorting order of the padlocks, in front of the robot.</summary>
    const int ORDER_LOCK = 8204;

    /// <summary>Colour of a locked part: dull and cold, but light enough to be told from the dark gate behind it.</summary>
    static readonly Color LOCKED = new(0.62f, 0.62f, 0.76f);

    /// <summary>Padlocks that are drawn in this frame.</summary>
    readonly List<(Vector2 At, float Alpha)> locks = [];

    public static bool Locked(RobotParts.Head head) =>
        head == RobotParts.GardenerHead && GardenLocked || head == RobotParts.SoldierHead && WarLocked;

    /// <summary>Whether the gardener's head is locked, as it is until the repair of the plinth is paid.</summary>
    static bool GardenLocked =>
        World.I.Lives() && World.I.worldTree.Lives() && World.I.worldTree.Plinth is { } plinth && plinth.Lives() && !plinth.Paid;

    /// <summary>Whether the soldier's head is locked, as it is during the tutorial.</summary>
    static bool WarLocked => World.I.Lives() && World.I.TutorialRunning;

    /// <summary>Colour of a head. middle: from 0 at the side, where a locked head looks like others, to 1 on the robot.</summary>
    static Color HeadTone(int index, float middle) =>
        Locked(RobotParts.Heads[index]) ? Color.Lerp(Color.White, LOCKED, middle) : Color.White;

    /// <summary>Colour of the selected parts: LOCKED if their head is locked.</summary>
    Color PartTone => Locked(SelectedHead) ? LOCKED : Color.White;

    /// <summary>Has a padlock drawn in this frame if the head is locked.</summary>
    /// <param name="crown">Place of the head's top in the world.</param>
    void MarkLock(Vector2 crown, int head, float alpha)
    {
        if (Locked(RobotParts.Heads[head])) locks.Add((crown, alpha));
    }

    void DrawLocks()
    {
        // Width in pixels of the padlock, and its height above the head.
        const float LOCK_W = 7, ABOVE = 2;
        if (Painter.I is not { } painter) return;
        using var own = new World.ViewScope(World.ViewOnly(PrivateLayer));
        foreach (var (at, alpha) in locks)
        {
            Vector2 corner = new(Maths.Round(at.X - LOCK_W / 2) + RefuseNudge, Maths.Round(at.Y) + ABOVE);
            if (alpha > 0.02f) AssemblyArt.PaintLock(painter, corner, alpha, ORDER_LOCK);
        }
    }
}
