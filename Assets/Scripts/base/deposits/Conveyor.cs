namespace Tarnwel;

/// <summary>
/// The belt that brings ore into the robot factory: a drone loads its three plates, the belt steps them towards its head, and
/// the factory's arm takes them off there.
/// </summary>
public sealed partial class Conveyor : Entity
{
    /// <summary>The plates from the left end: 0 beside the tower, 2 at the head; a step is from one to the next.</summary>
    static readonly float[] SLOT_X = [62, 98, 134];
    const int LAST = 2;
    const float STEP = 36, FEED_TIME = 1.6f, COME_TIME = 0.9f, DROP_Y = 33;

    readonly bool[] loaded = [true, true, true];

    /// <summary>How far the plates have come in this step.</summary>
    float off;
    bool feeding;

    /// <summary>The factory wants a chunk, and the arm isn't sent yet.</summary>
    bool pending;

    /// <summary>Seconds until the new plate is in the first place.</summary>
    float comeT;

    /// <summary>A chunk is inside, and the factory hasn't taken it yet.</summary>
    bool delivered;
    FactoryArm arm;

    /// <summary>Loaded plates, 0 to 3.</summary>
    public int Count => (loaded[0] ? 1 : 0) + (loaded[1] ? 1 : 0) + (loaded[2] ? 1 : 0);
    public bool HasOre => LastLoaded >= 0;
    int LastLoaded => Array.LastIndexOf(loaded, true);

    /// <summary>Neither a step nor a new plate is on its way.</summary>
    bool Rests => !feeding && comeT <= 0;
    bool ArmIdle => arm.Lives() && !arm.Busy;

    /// <summary>A free plate, −1 for none.</summary>
    public int FreeSlot()
    {
        int free = Array.LastIndexOf(loaded, false);
        return free == 0 && comeT > 0 ? -1 : free;
    }

    /// <summary>Ore may be dropped now; it has nothing to do with energy.</summary>
    public new bool CanAccept() => FreeSlot() >= 0 && Rests;
    public Vector2 DropAt(int slot) => new(X + SLOT_X[Math.Clamp(slot, 0, LAST)], DROP_Y);

    /// <summary>Where the drone lands.</summary>
    public Vector2 PadAt() => new(X + 19, 42);

    /// <summary>Loads a chunk; returns the plate that it lies on, −1 when there was no room.</summary>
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

    /// <summary>Takes a chunk off again.</summary>
    public bool TakeBack() => HasOre && Lift(LastLoaded);

    /// <summary>The factory wants the next chunk.</summary>
    public void Consume() => pending = true;

    /// <summary>A chunk is asked for or on its way.</summary>
    public bool Feeding => pending || delivered || arm.Lives() && arm.Fetching;

    /// <summary>A chunk is in the claw or just inside.</summary>
    public bool Delivering => delivered || arm.Lives() && arm.Carrying;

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

    /// <summary>The arm takes the chunk off a plate, and has brought it in.</summary>
    public bool Lift(int slot)
    {
        bool was = loaded[slot];
        loaded[slot] = false;
        IronChanged();
        return was;
    }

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
        Sfx.At("conveyor", X + W / 2, 0);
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
        for (int i = 0; i <= LAST; i++) loaded[i] = slots != null && i < slots.Count && slots[i];
        (delivered, feeding, pending, off, comeT) = (false, false, false, 0, 0);
        DrawSlots();
    }
}
