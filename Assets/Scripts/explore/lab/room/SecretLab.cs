using static Tarnwel.LabInsideData;

namespace Tarnwel;

/// <summary>
/// The hall inside the pet lab. Pets that have been brought here sit on its pedestals and are bought with memory planks;
/// spare planks go into its bank.
/// </summary>
[RunOrder(SecretRoom.RUN_ORDER)]
public sealed partial class SecretLab : Component
{
    const string NAME = "Лаборатория питомцев";

    /// <summary>
    /// Sorting orders of what is in the hall, from the back to the front. ON: light and decor of the pedestals. BOARD: the docks
    /// over them, into which planks go. MAST: the tills' energy masts. MOL: the pixels of flying planks.
    /// </summary>
    const int ORDER_IN = RoomShell.ORDER_IN, ORDER_ON = 7703, ORDER_BOARD = 7703, ORDER_PET = 7704, ORDER_BANK = 7704,
        ORDER_HERO = 7708, ORDER_TILL = 7709, ORDER_MAST = 7710, ORDER_MOL = 7715;

    /// <summary>Half the width of the door in pixels.</summary>
    const float DOOR_HALF = 21;
    const float FAINTEST = RoomShell.FAINTEST;

    /// <summary>The pedestals, in the order of their pets in PetHall.Keys.</summary>
    readonly Ped[] peds = new Ped[PetHall.Count];

    /// <summary>For each player his walker, while that is in the hall and can use a till.</summary>
    readonly Protagonist[] customers = new Protagonist[Seat.MAX];

    /// <summary>The way of the flying plank that is being drawn. All share this list of points.</summary>
    readonly Route route = new();

    PetLab owner;
    RoomShell shell;
    SpriteRenderer floor;

    /// <summary>The pixels (mols, for molecules) in which planks fly.</summary>
    PixelDots mols;

    Bank bank;
    Sprite[] plankFrames;

    /// <summary>InDoor in the form that Guests wants; the seat's number isn't used.</summary>
    Func<int, PlayerBody, bool> inDoor;

    /// <summary>How much of the hall is seen in this frame, 0 to 1.</summary>
    float seen;

    public SecretGuests Guests { get; } = new(SecretRoom.FADE, ORDER_HERO) { Key = "lab" };

    /// <summary>World x of the middle of the hall's door.</summary>
    public float X => owner.X;

    /// <summary>World x of the jar for spare planks.</summary>
    public float BankX => Maths.Round(X) + LabInsideData.BankX;

    bool Shown => seen > FAINTEST;
    Color Tint => Color.White.WithAlpha(seen);

    public void Init(PetLab lab)
    {
        (owner, inDoor) = (lab, (_, p) => InDoor(p));
        Object.SetParent(lab.Object);
        Guests.Room(X, X + InL, X + InR);
        SecretDrawn.Watch(this);
        shell = new(Object, "lab inside", "secret_lab", new(Maths.Round(X) + InnerShift, 0));
        floor = shell.Add(Tex.One("secret_lab_floor"), Secrets.ORDER_FLOOR, new(0, -FloorH));
        mols = new(Object, ORDER_MOL, smooth: true);
        plankFrames = Tex.Frames("chest_plank");

        var mute = Assets.Load<Material>("Materials/SpriteMute");
        if (mute == null) Log.Error("Лаборатория: нет материала Materials/SpriteMute — постаменты без питомца не бледнеют");
        for (int i = 0; i < peds.Length; i++) peds[i] = new(this, i, mute);
        bank = new(this);
    }

    /// <summary>Returns world x of a pet's pedestal. Pets are numbered as in PetHall.Keys.</summary>
    public float PedX(int pet) => Maths.Round(X) + Peds[PetHall.PlaceOf(pet)];

    /// <summary>Tells where a pet sits in the hall; false for a number that no pet has.</summary>
    /// <param name="perch">World place of the pet's figure, which bobs over its pedestal.</param>
    public bool Pedestal(int pet, out SecretGuests room, out Vector2 perch)
    {
        bool exists = pet is >= 0 and < PetHall.Count;
        (room, perch) = (Guests, exists ? peds[pet].Perch : default);
        return exists;
    }

    public bool InDoor(PlayerBody p) => p.Lives() && p.SecretGuest && !owner.Busy && Math.Abs(p.X - X) < DOOR_HALF;

    /// <summary>Whether somebody wants in or out.</summary>
    public bool GateWanted() =>
        World.I.Alive() is { } w && Guests.GateWanted(w.PlayerOf(seat: 0), Seat.Two ? w.PlayerOf(seat: 1) : null, inDoor);

    /// <summary>Adds a picture to the hall, at a point of the world.</summary>
    SpriteRenderer Make(Sprite sprite, int order, float x, float y = 0) =>
        shell.Add(sprite, order, new Vector2(x, y) - shell.Root.Position);

    /// <summary>
    /// Returns the nearest to x of those customers who can trade there, and the first player's if both are as near.
    /// </summary>
    Protagonist Closer(float x, Func<Protagonist, bool> trades)
    {
        Protagonist best = null;
        foreach (var hero in customers)
            if (hero != null && trades(hero) && (best == null || Math.Abs(hero.X - x) < Math.Abs(best.X - x))) best = hero;
        return best;
    }

    protected override void OnFrame()
    {
        if (!owner.Lives() || World.I.Alive() is not { } w || w.PlayerOf(seat: 0).Alive() is not { } a) return;
        var b = Seat.Two ? w.PlayerOf(seat: 1) : null;
        float dt = Time.Delta;
        Guests.Gate = owner.GateOpen;
        Keep(w, seat: 0, a, dt);
        Keep(w, seat: 1, b, dt);
        int layer = ShowHall(a, b, dt);

        using var view = new World.ViewScope(World.ViewOnly(World.IsViewOnlyLayer(layer) ? layer : -1));
        using var unlit = Painter.Interior();
        mols.Begin();
        foreach (var ped in peds) ped.Step(dt);
        bank.Step(w, dt);
        StepSwaps(dt);
        mols.End();
    }

    /// <summary>Lets a seat's player in or out, and keeps a guest between the walls.</summary>
    void Keep(World w, int seat, PlayerBody body, float dt)
    {
        bool inside = Guests.Step(seat, body, InDoor(body), SecretGuests.MenuFree(w, seat), dt, NAME);
        customers[seat] = inside && body is Protagonist { Machine: true } walker ? walker : null;
        if (!inside) return;
        Secrets.Room(seat, Guests.Lo, Guests.Hi);
        SecretWalls.Hold(Guests.Key, origin: X, seat, body, Guests.Lo, Guests.Hi, door: X);
    }

    /// <summary>Shows or hides the hall for this frame; returns the layer on which it is drawn.</summary>
    int ShowHall(PlayerBody a, PlayerBody b, float dt)
    {
        Guests.Report();
        seen = Guests.Seen(SecretGuests.ANYBODY);
        floor.Color = Tint;
        shell.Show(seen, Guests.Anchor(a, b).X, Guests.Inside[0] && InDoor(a) || Guests.Inside[1] && InDoor(b), dt);
        return Guests.ViewLayer(a, b, Shown ? shell.Root : null);
    }
}
