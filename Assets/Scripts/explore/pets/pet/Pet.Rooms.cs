namespace Tarnwel;

// A pet knocks at the doors of secret rooms, is drawn among their pictures, and strolls about the hangar while it waits there.
public abstract partial class Pet
{
    /// <summary>Pixels from a door at which a pet knocks.</summary>
    const float DOOR_AT = 4;

    /// <summary>How far a gate must be open for a pet to pass, 0 to 1.</summary>
    const float GATE_PASS = 0.9f;

    /// <summary>
    /// Seconds in which a pet appears beside its owner or behind a door, or fades once its owner has left the party.
    /// </summary>
    const float DOOR_FADE = 0.35f;

    /// <summary>Depth at which a pet is drawn in a room.</summary>
    const float FRONT_Z = -1;

    /// <summary>Opacity up to which a pet isn't drawn.</summary>
    const float FAINTEST = 0.001f;

    /// <summary>
    /// Pixels from the walker at which a waiting pet rests, and pixels by which it first strolls farther, to step back then.
    /// </summary>
    const float ROAM_MIN = 22, ROAM_MAX = 50, ROAM_BACK = 8;

    /// <summary>Seconds for which a waiting pet rests, and for which it pauses before the step back.</summary>
    const float ROAM_REST_MIN = 2.5f, ROAM_REST_MAX = 6, ROAM_TURN = 0.35f;

    /// <summary>The secret room that the pet is in; null outdoors.</summary>
    SecretGuests room;

    /// <summary>How much of the pet is seen after it has come or has passed a door, 0 to 1.</summary>
    float doorK = 1;
    SortingGroup group;

    /// <summary>The layer that the pet is drawn on now, and whether it is drawn unlit, as in a room.</summary>
    int layerNow;
    bool unlitNow;

    /// <summary>Where the waiting pet strolls to; NaN while it doesn't wait.</summary>
    float roamX = float.NaN;

    /// <summary>Seconds until the waiting pet moves again.</summary>
    float roamT;

    /// <summary>Side of the walker to which the waiting pet strolled last, −1 or 1.</summary>
    int roamSide = 1;

    /// <summary>Whether the waiting pet's next move is the step back.</summary>
    bool roamBack;

    public bool InRoom => room != null;

    /// <summary>Lets a pet that has come to a door knock, and puts it on the other side once the gate is open.</summary>
    void PassDoor(in Goal goal, float dt)
    {
        if (!goal.InPlace && !Jumping && Math.Abs(X - goal.X) <= DOOR_AT)
        {
            var door = room ?? goal.Room;
            door.Knock();
            if (door.Gate >= GATE_PASS) (room, doorK) = (InRoom ? null : goal.Room, 0);
        }
        doorK = Maths.Toward(doorK, 1, dt / DOOR_FADE);
    }

    /// <summary>Puts the pet into a room at once, without its way through the door.</summary>
    public void ComeInto(SecretGuests r)
    {
        (room, doorK) = (r, 1);
        Present();
    }

    /// <summary>Lets a pet appear where it is, instead of being there at once.</summary>
    public void FadeIn()
    {
        doorK = 0;
        Present();
    }

    /// <summary>Lets a pet whose owner has left the party fade where it is; returns true once nothing is seen of it.</summary>
    public bool FadeAway(float dt)
    {
        if (OnTask)
        {
            DropTask();
            Go(Mode.Stand);
        }
        doorK = Maths.Toward(doorK, 0, dt / DOOR_FADE);
        Present();
        After(dt);
        return doorK <= 0;
    }

    /// <summary>Puts a pet that was just made at a walker's bay into the hangar, to wait a little beside that walker.</summary>
    public void WaitIn(SecretGuests r)
    {
        ComeInto(r);
        roamSide = Dice.value < 0.5f ? -1 : 1;
        X += Dice.Range(ROAM_MIN, ROAM_MAX) * roamSide;
        (roamT, face) = (Dice.Range(ROAM_REST_MIN, ROAM_REST_MAX), -roamSide);
        Go(Mode.Stand);
    }

    /// <summary>Lets the waiting pet stroll from one side of a walker's bay to the other, with rests in between.</summary>
    /// <param name="slotX">World x of that bay.</param>
    void Roam(float slotX, float dt)
    {
        if (float.IsNaN(roamX)) roamX = X;
        if (State != Mode.Stand || (roamT -= dt) > 0) return;
        if (roamBack) (roamX, roamT) = (roamX - ROAM_BACK * roamSide, Dice.Range(ROAM_REST_MIN, ROAM_REST_MAX));
        else
        {
            roamSide = -roamSide;
            (roamX, roamT) = (slotX + (Dice.Range(ROAM_MIN, ROAM_MAX) + ROAM_BACK) * roamSide, ROAM_TURN);
        }
        roamBack = !roamBack;
        Go(Mode.Follow);
    }

    /// <summary>Updates how the pet is drawn: in a room it has another order, layer and material than outdoors.</summary>
    void Present()
    {
        if (InRoom)
        {
            group ??= Object.Add<SortingGroup>();
            group.Order = Math.Max(room.HeroOrder, Secrets.ORDER_FRONT);
        }
        group?.Enabled = InRoom;
        int layer = room?.LayerOf(Seat) ?? 0;
        if (layer != layerNow) SecretGuests.Layer(Object, layerNow = layer);
        if (unlitNow != InRoom)
        {
            unlitNow = InRoom;
            Object.Z = InRoom ? FRONT_Z : 0;
            Spr.Material = InRoom ? World.UnlitMaterial ?? World.LitMaterial : World.LitMaterial;
        }
        Alpha = Ease.Smooth(doorK) * (room?.Seen(Seat) ?? 1);
        (Spr.Color, Spr.Enabled) = (Color.White.WithAlpha(Alpha), Alpha > FAINTEST);
    }
}
