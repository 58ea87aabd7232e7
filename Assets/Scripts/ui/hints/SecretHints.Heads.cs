using Kind = Tarnwel.HintHolo.Kind;

namespace Tarnwel;

// Each seat has one hologram, for a nudge of the story or else a lesson, in the signs of the device that the player holds.
public sealed partial class SecretHints
{
    /// <summary>Families of pictures that show one command on different devices.</summary>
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
        Kind.Walk or Kind.WalkLetters or Kind.Stick => WALK_FAMILY,
        Kind.Shift or Kind.PadXbox or Kind.PadPs => BOOST_FAMILY,
        Kind.Down or Kind.DownLetter or Kind.PadFace or Kind.PadFaceXbox or Kind.PadFacePs => INTERACT_FAMILY,
        _ => (int)kind,
    };

    public static bool Interact(Kind kind) => Family(kind) == INTERACT_FAMILY;
    public static bool PadLast(Protagonist walker) => walker.Ctl.PadLast;

    /// <summary>Returns the picture of a kind's command for the device that a player uses.</summary>
    public static Kind ForDevice(int seat, Kind kind)
    {
        var controls = Seat.All[seat].Input;
        bool keys = !controls.PadLast, shapes = controls.LastPad is { Kind: GamepadKind.DualShock };
        // The arrows would move his partner.
        bool letters = controls.Keys == GameInput.KeyPart.Left;
        return Family(kind) switch
        {
            WALK_FAMILY => keys ? letters ? Kind.WalkLetters : Kind.Walk : Kind.Stick,
            BOOST_FAMILY => keys ? Kind.Shift : shapes ? Kind.PadPs : Kind.PadXbox,
            INTERACT_FAMILY => keys ? letters ? Kind.DownLetter : Kind.Down : shapes ? Kind.PadFacePs : Kind.PadFaceXbox,
            _ => kind,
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

    /// <summary>Updates a player's hologram, which only his own machine shows.</summary>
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

        if (!Interact(head.Holo.Shows)) OverHead(point, band, head.Holo, head.Cone);
        else if (head.Mast.Lives()) OverMast(head.Mast, head.Holo, head.Cone);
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
