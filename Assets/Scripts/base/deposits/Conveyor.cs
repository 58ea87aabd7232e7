namespace Tarnwel;

/// <summary>
/// The belt that brings ore into the robot factory: a drone loads its three plates, the belt steps them towards its head, and
/// the factory's arm takes the ore off the foremost loaded one.
/// </summary>
public sealed partial class Conveyor : Entity
{
    /// <summary>Pixels from the belt's left end to its right one, which lies at the factory's wall.</summary>
    internal const float LENGTH = 168;

    /// <summary>Pixels from the left end to the three places of plates: the first beside the tower, the last at the head.</summary>
    static readonly float[] SLOT_X = [62, 98, 134];
    const int LAST = 2;

    /// <summary>Pixels from one place in SLOT_X to the next.</summary>
    const float STEP = 36;

    /// <summary>Seconds of a step, and until a new plate is in the first place.</summary>
    const float FEED_TIME = 1.6f, COME_TIME = 0.9f;

    /// <summary>Height in pixels from which ore is dropped.</summary>
    const float DROP_Y = 33;

    readonly bool[] loaded = [true, true, true];

    /// <summary>Pixels that the plates have moved in this step.</summary>
    float off;

    /// <summary>Whether the belt is making a step. <see cref="Feeding"/> is about the factory's next chunk instead.</summary>
    bool feeding;

    /// <summary>Whether the factory wants a chunk, and the arm isn't sent yet.</summary>
    bool pending;

    /// <summary>Seconds until the new plate is in the first place.</summary>
    float comeT;

    /// <summary>Whether a chunk is inside, and the factory hasn't taken it yet.</summary>
    bool delivered;
    FactoryArm arm;

    /// <summary>Number of loaded plates, 0 to 3.</summary>
    public int Count => (loaded[0] ? 1 : 0) + (loaded[1] ? 1 : 0) + (loaded[2] ? 1 : 0);
    public bool HasOre => LastLoaded >= 0;
    int LastLoaded => Array.LastIndexOf(loaded, true);

    /// <summary>Whether neither a step nor a new plate is on its way.</summary>
    bool Rests => !feeding && comeT <= 0;
    bool ArmIdle => arm.Lives() && !arm.Busy;

    /// <summary>Returns the number of the free plate that is nearest to the head, or −1.</summary>
    public int FreeSlot()
    {
        int free = Array.LastIndexOf(loaded, false);
        return free == 0 && comeT > 0 ? -1 : free;
    }

    /// <summary>Whether ore may be dropped now. This has nothing to do with energy.</summary>
    public new bool CanAccept() => FreeSlot() >= 0 && Rests;
    public Vector2 DropAt(int slot) => new(X + SLOT_X[Math.Clamp(slot, 0, LAST)], DROP_Y);

    /// <summary>The place on top of the tower where the drone lands.</summary>
    public Vector2 PadAt() => new(X + 19, 42);

    /// <summary>Loads a chunk; returns the plate that it lies on, −1 when there was no room or the belt is moving.</summary>
    /// <param name="slot">The plate that is wanted. If it is taken, the chunk goes on the one that FreeSlot returns.</param>
    public int PutOre(int slot)
    {
        if (feeding) return -1;
        slot = Math.Clamp(slot, 0, LAST);
        if (loaded[slot] || slot == 0 && comeT > 0) slot = FreeSlot();
        if (slot < 0) return -1;
        loaded[slot] = true;
        IronChanged();
        return slot;
    }

    /// <summary>Removes the chunk that is nearest to the head; returns false if the belt is empty.</summary>
    public bool TakeBack() => HasOre && Lift(LastLoaded);

    /// <summary>Asks for the next chunk, for the factory. This lapses if the belt is empty once the arm is free.</summary>
    public void Consume() => pending = true;

    /// <summary>Whether a chunk is asked for or on its way.</summary>
    public bool Feeding => pending || delivered || arm.Lives() && arm.Fetching;

    /// <summary>Whether a chunk is in the claw or just inside.</summary>
    public bool Delivering => delivered || arm.Lives() && arm.Carrying;

    /// <summary>Returns whether a chunk has come inside since the last call, and forgets it.</summary>
    public bool TakeDelivered()
    {
        bool was = delivered;
        delivered = false;
        return was;
    }

    /// <summary>Lets the arm look for ore that isn't there.</summary>
    public void Search()
    {
        if (ArmIdle && !HasOre && !feeding) arm.Search(SLOT_X[LAST]);
    }

    /// <summary>Called when the arm takes the chunk off a plate; returns whether there was one.</summary>
    public bool Lift(int slot)
    {
        bool was = loaded[slot];
        loaded[slot] = false;
        IronChanged();
        return was;
    }

    /// <summary>Called when the arm has brought a chunk in.</summary>
    public void Delivered()
    {
        delivered = true;
        IronChanged();
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        SendArm();
        BeginStep();
        Move(dt);
        Animate(dt);
        DrawSlots();
    }

    void SendArm()
    {
        if (!pending || !ArmIdle || !Rests) return;
        if (HasOre) arm.Grab(LastLoaded, SLOT_X[LastLoaded]);
        pending = false;
    }

    void BeginStep()
    {
        if (!ArmIdle || pending || !Rests || loaded[LAST] || !HasOre) return;
        feeding = true;
        Sfx.At("conveyor", X + W / 2, y: 0);
    }

    void Move(float dt)
    {
        if (!feeding)
        {
            comeT = Math.Max(0, comeT - dt);
            return;
        }
        off += STEP / FEED_TIME * dt;
        if (off < STEP) return;
        (off, feeding, comeT) = (0, false, COME_TIME);
        (loaded[2], loaded[1], loaded[0]) = (loaded[1], loaded[0], false);
        IronChanged();
    }

    static void IronChanged()
    {
        if (World.I.Lives()) World.I.IronChanged();
    }

    public string Report()
    {
        string busy = delivered ? " кусок за стеной"
            : !arm.Lives() ? ""
            : arm.Carrying ? " кусок в клешне"
            : arm.Fetching ? " рука за куском"
            : pending ? " ждёт руку"
            : arm.Busy ? " рука ищет" : "";
        return $"лента={string.Concat(loaded.Select(static full => full ? '1' : '0'))}{(feeding ? " шаг" : "")}{busy}";
    }

    public List<bool> Capture() => [.. loaded];

    public void Restore(List<bool> slots)
    {
        for (int i = 0; i <= LAST; i++) loaded[i] = i < slots.Count && slots[i];
        (delivered, feeding, pending, off, comeT) = (false, false, false, 0, 0);
        DrawSlots();
    }
}
