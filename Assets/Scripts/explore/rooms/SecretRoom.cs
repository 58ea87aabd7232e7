namespace Tarnwel;

/// <summary>
/// A room behind a door on the street, with daylight falling in and a memory chest. It takes its turn after the bodies have
/// moved, so that nobody is drawn inside a wall.
/// </summary>
[RunOrder(RUN_ORDER)]
public abstract class SecretRoom : Component, Secrets.IDoor
{
    /// <summary>The measures of a room, in pixels from its X.</summary>
    /// <param name="Key">
    /// Name of the room in saved parties and in the file of <see cref="SecretStops"/>. The names of its sheets begin with
    /// "secret_" and this.
    /// </param>
    /// <param name="Name">Name of the room in the log.</param>
    /// <param name="PictureAt">Where the pictures of the inside stand.</param>
    protected sealed record Plan(
        string Key, string Name, float DoorL, float DoorR, float InL, float InR, Vector2 PictureAt, float ChestAt)
    {
        /// <summary>
        /// Colour of the room's shafts of light while the sun is high and while it is low, and their opacity by day and night.
        /// </summary>
        public Color SunDay = new(0.84f, 0.78f, 0.67f), SunLow = new(0.93f, 0.55f, 0.27f);
        public float BeamDay = 0.18f, BeamNight = 0.14f;

        /// <summary>Whether a sheet "_night" shows the room's windows as they are once no daylight shines through them.</summary>
        public bool HasWindows;

        /// <summary>Brightness at night of the street that is painted into the way out, as a share of that by day.</summary>
        public float DoorNight = 1;
    }

    public const int RUN_ORDER = 40;

    /// <summary>Seconds in which a guest enters or leaves a room.</summary>
    public const float FADE = 0.55f;

    /// <summary>Sorting orders of the door on the street, and of what is in the room.</summary>
    protected const int ORDER_STREET = 1, ORDER_BEAMS = 7704, ORDER_HERO = 7708, ORDER_CHEST = 7710, ORDER_PLANK_DOTS = 7715;

    /// <summary>Pixels by which a body must stand inside the door's frame.</summary>
    const float DOOR_INSET = 6;

    static readonly Color MOON = new(0.47f, 0.55f, 0.75f);

    Plan plan;
    RoomShell shell;

    /// <summary>Shafts of light that fall into the room, and its windows by night; null for a room without any.</summary>
    SpriteRenderer beams, darkWindows;

    /// <summary>Layer of the room's pictures: that of the one view that shows the room, or the one that all views share.</summary>
    int viewLayer;

    /// <summary>Whether a launch key asks for the hero to be put in front of the door.</summary>
    protected bool demo;

    public float X { get; private set; }
    public SecretGuests Guests { get; private set; }
    public MemoryChest Chest { get; private set; }

    /// <summary>Whether the first player's hero is in this room.</summary>
    public bool Inside => Guests.Inside[0];
    public bool AnyInside => Guests.Any;

    public float DoorX0 => Maths.Round(X) + plan.DoorL;
    public float DoorX1 => Maths.Round(X) + plan.DoorR;
    public float DoorMid => X + (plan.DoorL + plan.DoorR) / 2;
    public int DoorOrder => Outer.Alive()?.Order ?? ORDER_STREET;

    /// <summary>The door as it is seen from the street; null when it isn't a picture of its own.</summary>
    protected SpriteRenderer Outer { get; private set; }

    public virtual bool InDoor(PlayerBody p) =>
        p.Lives() && p.SecretGuest && p.X > X + plan.DoorL + DOOR_INSET && p.X < X + plan.DoorR - DOOR_INSET;

    protected void Build(Component host, float x, Plan measures, MemoryChest.Look look, string chestName, string chestKey)
    {
        (X, plan) = (x, measures);
        Object.SetParent(host.Object);
        Guests = new(FADE, ORDER_HERO) { Key = plan.Key };
        Guests.Room(DoorMid, X + plan.InL, X + plan.InR);
        Secrets.AddDoor(this);
        SecretDrawn.Watch(this);

        string sheet = "secret_" + plan.Key;
        shell = new(Object, "inside", sheet, new Vector2(Maths.Round(X), 0) + plan.PictureAt);
        beams = shell.Add(Tex.One(sheet + "_beams"), ORDER_BEAMS);
        if (plan.HasWindows) darkWindows = shell.Add(Tex.One(sheet + "_night"), RoomShell.ORDER_DOOR);
        Chest = new SceneObject(chestName).Add<MemoryChest>();
        Chest.Init(Object, X + plan.ChestAt, ORDER_CHEST, World.UnlitMaterial, ORDER_PLANK_DOTS, look);
        Chest.SaveKey = chestKey;
    }

    protected void MakeOuter(Sprite picture, float y)
    {
        Outer = Object.AddSprite(picture?.Name ?? "secret", Pallor.Big, ORDER_STREET, picture);
        Outer.Object.Position = new(Maths.Round(X), y);
        // Just in front of the wreck's or the forest's own pictures, which have the same order.
        Outer.Object.Z = -0.03f;
        SecretDrawn.Outside(Outer);
    }

    /// <summary>Whether a launch key may place the hero: not over the network, and not if he was saved in a room.</summary>
    public static bool MayPlaceHero => !Lockstep.Pair && !SecretGuests.Resuming(seat: 0) && !Secrets.HeroInside;

    /// <summary>Puts the hero in front of the door. Called in the room's first frame if demo and MayPlaceHero are true.</summary>
    protected virtual void PlaceDemo(PlayerBody hero) { }

    /// <summary>
    /// Moves the gate, and sets <see cref="SecretGuests.Gate"/>. Called in every frame with the players' bodies; b is null for a
    /// lone player. A room without a gate is always open.
    /// </summary>
    protected virtual void MoveGate(PlayerBody a, PlayerBody b, float dt) { }

    protected override void OnFrame()
    {
        if (plan == null || World.I.Alive() is not { } w || w.PlayerOf(seat: 0).Alive() is not { } a) return;
        var b = Seat.Two ? w.PlayerOf(seat: 1) : null;
        float dt = Time.Delta;
        if (demo && MayPlaceHero)
        {
            PlaceDemo(a);
            w.SnapCamera(a.X, zoom: false);
        }
        demo = false;

        using (InView(AnyInside)) MoveGate(a, b, dt);
        Keep(w, seat: 0, a, dt);
        Keep(w, seat: 1, b, dt);
        Look(a, b, dt);
        using (InView(inside: true))
        using (Painter.Interior()) Chest.Step(dt, Guests.Seen(SecretGuests.ANYBODY), AnyInside, Guests.Nearest(a, b, Chest));
    }

    /// <summary>
    /// Until it is disposed, all painting goes only to the one view that shows the room. Changes nothing if inside is false, or if
    /// all views share the room's pictures.
    /// </summary>
    World.ViewScope InView(bool inside) => new(World.ViewOnly(inside && World.IsViewOnlyLayer(viewLayer) ? viewLayer : -1));

    /// <summary>Lets a seat's player in or out, and keeps a guest between the walls.</summary>
    void Keep(World w, int seat, PlayerBody body, float dt)
    {
        if (!Guests.Step(seat, body, InDoor(body), SecretGuests.MenuFree(w, seat), dt, plan.Name)) return;
        Secrets.Room(seat, Guests.Lo, Guests.Hi);
        SecretWalls.Hold(plan.Key, X, seat, body, Guests.Lo, Guests.Hi, shell.Inner, DoorMid);
    }

    /// <summary>Shows or hides the room for this frame.</summary>
    void Look(PlayerBody a, PlayerBody b, float dt)
    {
        Guests.Report();
        float seen = Guests.Seen(SecretGuests.ANYBODY), night = Maths.Clamp01(LightCore.SkyDark);
        shell.StreetBrightness = Maths.Lerp(1, plan.DoorNight, Ease.OutQuad(night));
        viewLayer = Guests.ViewLayer(a, b, seen > 0 ? shell.Root : null);
        if (!shell.Show(seen, Guests.Anchor(a, b).X, Guests.Inside[0] && InDoor(a) || Guests.Inside[1] && InDoor(b), dt)) return;

        if (darkWindows != null) darkWindows.Color = Color.White.WithAlpha(seen * night);
        var sun = Color.Lerp(plan.SunDay, plan.SunLow, SunShafts.I.Alive()?.Low ?? 0);
        beams.Color = Color.Lerp(sun, MOON, night).WithAlpha(seen * Maths.Lerp(plan.BeamDay, plan.BeamNight, night));
    }

    protected override void OnGone() => Secrets.RemoveDoor(this);
}
