using Kind = Tarnwel.HintHolo.Kind;

namespace Tarnwel;

// The hologram over a player shows a nudge of the story or else a lesson, in the signs of the device that he holds.
public sealed partial class SecretHints
{
    /// <summary>
    /// Families of pictures that show one command on different devices. They are negative, because every other picture is a
    /// family of its own with its kind's number. INTERACT_FAMILY is the energy beam.
    /// </summary>
    const int WALK_FAMILY = -1, BOOST_FAMILY = -2, INTERACT_FAMILY = -3;

    /// <summary>One player's hologram, and how far he is in each lesson.</summary>
    sealed class Head
    {
        public readonly Try Walk = new(), Give = new(), Boost = new(), Astro = new();
        public HintHolo Holo;
        public SpriteRenderer Cone;

        /// <summary>The thing over whose energy mast the lesson of feeding is shown.</summary>
        public Entity Mast;

        /// <summary>Whether the player's walker is in the world in this frame.</summary>
        public bool Seen;
    }

    readonly Head[] heads = new Head[Seat.MAX];

    /// <summary>Returns the family of a picture. Its members show one command on different devices.</summary>
    public static int Family(Kind kind) => kind switch
    {
        Kind.Walk or Kind.WalkLetters or Kind.Stick or Kind.TouchSides => WALK_FAMILY,
        Kind.Shift or Kind.PadXbox or Kind.PadPs or Kind.TouchTwice => BOOST_FAMILY,
        Kind.PadLeftXbox or Kind.PadRightXbox or Kind.PadLeftPs or Kind.PadRightPs => BOOST_FAMILY,
        Kind.Down or Kind.DownLetter or Kind.TouchMiddle => INTERACT_FAMILY,
        Kind.PadFace or Kind.PadFaceXbox or Kind.PadFacePs or Kind.PadCross => INTERACT_FAMILY,
        _ => (int)kind,
    };

    /// <summary>Whether a picture shows how to use the energy beam.</summary>
    public static bool Interact(Kind kind) => Family(kind) == INTERACT_FAMILY;

    /// <summary>Whether a walker's player last used a gamepad, and not a keyboard.</summary>
    public static bool PadLast(Protagonist walker) => DevicesOf(walker.SeatNo).PadLast;

    static GameInput.Controls DevicesOf(int seat) =>
        World.NetSolo && seat == World.OwnSeat ? Lockstep.OwnDevices : Seat.All[seat].Input;

    /// <summary>
    /// Returns the picture of a kind's command for the device that a player uses. If two players share a keyboard or a pad, he is
    /// shown the keys or buttons of his own half.
    /// </summary>
    public static Kind ForDevice(int seat, Kind kind)
    {
        var controls = DevicesOf(seat);
        int family = Family(kind);
        if (family >= 0) return kind;
        if (controls.PadLast) return OnPad(family, controls);
        if (TouchPad.Mobile) return OnTouchscreen(family);
        // A player without a keyboard may not have touched his pad yet.
        bool keys = controls.Keys != GameInput.KeyPart.None && Keyboard.Current != null;
        return keys || controls.PadOwn == null ? OnKeyboard(family, controls) : OnPad(family, controls);
    }

    static Kind OnKeyboard(int family, GameInput.Controls controls)
    {
        bool letters = controls.Keys == GameInput.KeyPart.Left;
        return family switch
        {
            WALK_FAMILY => letters ? Kind.WalkLetters : Kind.Walk,
            BOOST_FAMILY => Kind.Shift,
            _ => letters ? Kind.DownLetter : Kind.Down,
        };
    }

    /// <summary>The stick under the thumb boosts when it is pulled farther.</summary>
    static Kind OnTouchscreen(int family) => family switch
    {
        INTERACT_FAMILY => Kind.TouchMiddle,
        _ when TouchPad.Joystick => Kind.Stick,
        WALK_FAMILY => Kind.TouchSides,
        _ => Kind.TouchTwice,
    };

    static Kind OnPad(int family, GameInput.Controls controls)
    {
        bool dualShock = (controls.LastPad ?? controls.PadOwn) is { Kind: GamepadKind.DualShock };
        return (family, controls.PadHalf) switch
        {
            (WALK_FAMILY, _) => Kind.Stick,
            (BOOST_FAMILY, GameInput.KeyPart.Left) => dualShock ? Kind.PadLeftPs : Kind.PadLeftXbox,
            (BOOST_FAMILY, GameInput.KeyPart.Right) => dualShock ? Kind.PadRightPs : Kind.PadRightXbox,
            (BOOST_FAMILY, _) => dualShock ? Kind.PadPs : Kind.PadXbox,
            (_, GameInput.KeyPart.Left) => Kind.PadCross,
            _ => dualShock ? Kind.PadFacePs : Kind.PadFaceXbox,
        };
    }

    /// <param name="story">Whether a nudge of the story shows in place of the lessons.</param>
    void ShowHeads(World w, float dt, bool story)
    {
        if (w != null)
            foreach (var walker in w.Walkers())
            {
                var head = heads[walker.SeatNo] ??= new();
                var lesson = StepLearn(walker, head, dt) ?? StepAstro(walker, head.Astro, dt);
                ShowHead(walker, head, story ? headKind : lesson);
            }
        foreach (var head in heads)
        {
            if (head == null) continue;
            if (!head.Seen && head.Holo.Lives()) FadeOut(head.Holo, head.Cone);
            head.Seen = false;
        }
    }

    /// <summary>
    /// Updates a player's hologram, which only his own machine shows. A second player at the same machine has none.
    /// </summary>
    /// <param name="due">What the hologram has to show now; null for nothing, which lets it fade.</param>
    void ShowHead(Protagonist walker, Head head, Kind? due)
    {
        head.Seen = true;
        int seat = walker.SeatNo;
        bool shown = Anchor(walker, seat, out var point, out int band) && due != null && seat == World.OwnSeat;
        if (!shown && !head.Holo.Lives()) return;

        var kind = ForDevice(seat, due ?? head.Holo.Shows);
        if (head.Holo.Lives() && Family(head.Holo.Shows) == Family(kind)) head.Holo.SetKind(kind);
        else if (shown)
        {
            Discard(head.Holo);
            head.Holo = MakeHolo(Object, kind, point, band + L_HOLO);
            if (head.Holo == null) return;
            head.Cone ??= MakeCone(Object, band);
        }

        float top = TopOfView(seat);
        if (!Interact(head.Holo.Shows)) OverHead(point, band, head.Holo, head.Cone, top);
        else if (head.Mast.Lives()) OverMast(head.Mast, head.Holo, head.Cone, top);
        else head.Cone.Enabled = shown = false;
        head.Holo.Want(shown);
    }

    /// <summary>Makes a hint flash over a walker that is only on display.</summary>
    public static void Show(Protagonist figure, Kind kind)
    {
        if (!figure.Lives()) return;
        var hint = figure.Object.Add<ParadeHint>();
        (hint.Figure, hint.Kind) = (figure, kind);
    }

    /// <summary>Flashes one kind over a figure again and again.</summary>
    public sealed class ParadeHint : Component
    {
        /// <summary>Seconds between two flashes.</summary>
        const float GAP = 2;

        public Protagonist Figure;
        public Kind Kind;

        HintHolo holo;
        SpriteRenderer cone;
        float t;

        protected override void OnFrame()
        {
            if (!Figure.Lives()) return;
            holo ??= MakeHolo(Object, Kind, Figure.Pos, Figure.Band + L_HOLO);
            if (holo == null)
            {
                Enabled = false;
                return;
            }
            cone ??= MakeCone(Object, Figure.Band);
            t = (t + Time.Delta) % (FlashTime + GAP);
            holo.Want(t < FlashTime);
            OverHead(On(Figure, Figure.Kind.Sheet.HoloPoint), Figure.Band, holo, cone);
        }
    }
}
