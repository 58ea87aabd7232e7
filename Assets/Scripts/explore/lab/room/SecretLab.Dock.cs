using static Tarnwel.LabInsideData;

namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>
    /// What happens at a place in a dock, into which a plank goes like a cartridge (cart). From Arriving to Live its plank counts
    /// as paid. Gone: its plank is flying to a backpack, a bank or another dock, and may still come back.
    /// </summary>
    enum Cart { Empty, Arriving, Dropping, Draining, Waiting, Filling, Live, Popping, Gone }

    /// <summary>A place in a dock.</summary>
    /// <param name="T">Seconds in the current state; below 0 until it begins.</param>
    /// <param name="LiveFrom">World time from which the place's plank breathes.</param>
    record struct Slot(Cart S, float T = 0, float LiveFrom = 0);

    /// <summary>
    /// The board over a pedestal, with a place for each plank of the price. A plank drops in, drains its three lamps into the
    /// board, rests, and lights up again.
    /// </summary>
    sealed partial class Dock
    {
        /// <summary>Seconds of a plank's way in: it falls, halts, and is pressed home; and all of it.</summary>
        const float CART_DROP = 0.35f, CART_HALT = 0.15f, CART_PRESS = 0.06f, CART_IN = CART_DROP + CART_HALT + CART_PRESS;

        /// <summary>Seconds of a plank's way out, which is the way in played backwards.</summary>
        public const float CART_POP = CART_IN;

        /// <summary>Seconds in which one of a plank's lamps drains into the board.</summary>
        const float CART_LOCK = 0.45f;

        /// <summary>Seconds for which the drained plank rests, and in which all its lamps light up again.</summary>
        const float CART_WAIT = 3, CART_FILL = 0.9f;

        /// <summary>Seconds by which the planks of a loaded party breathe apart.</summary>
        const float LOADED_SHIFT = 0.7f;

        /// <summary>Pixels from the board's left edge to the first plank, and the height of the planks' feet.</summary>
        const int FIRST_X = 7, PLANK_Y = DockY + 6;

        public readonly SpriteRenderer Back, Front;

        readonly SecretLab lab;
        readonly int pet;
        readonly float x;
        readonly Slot[] slots = new Slot[DockPlaces];
        readonly SpriteRenderer[] planks = new SpriteRenderer[DockPlaces];
        readonly Sprite[] dockBack = Tex.Frames("lab_dock_back"), dockFront = Tex.Frames("lab_dock_front"),
            dockDone = Tex.Frames("lab_dock_done");

        /// <summary>Number of places, full or empty: the pet's price in planks.</summary>
        int n = 1;

        public Dock(SecretLab lab, int pet, float x)
        {
            (this.lab, this.pet, this.x) = (lab, pet, x);
            (Back, Front) = (lab.Make(sprite: null, ORDER_BOARD, x, DockY), lab.Make(sprite: null, ORDER_BOARD + 2, x, DockY));
            Back.Object.Z = -0.02f;   // in front of the pedestal and its emblem, which have the same order
            for (int k = 0; k < planks.Length; k++) planks[k] = lab.Make(sprite: null, ORDER_BOARD + 1, x);
        }

        float DockLeft => x - (DockPitch * n + DockEnds) / 2;

        /// <summary>The last place from which a plank can be taken; −1 for none.</summary>
        public int TopCart => Array.FindLastIndex(slots, n - 1, static slot => slot.S is >= Cart.Dropping and <= Cart.Live);

        /// <summary>The first empty place; −1 for none. In the state Waiting a place has its plank.</summary>
        public int FreeCart => Array.FindIndex(slots, 0, n, static slot => slot.S == Cart.Empty);

        Vector2 CartCorner(int k, float up) => new(DockLeft + FIRST_X + DockPitch * k, PLANK_Y + up);

        /// <summary>Returns the corner at which a plank takes shape over its place, or dissolves.</summary>
        public Vector2 Mouth(int k) => CartCorner(k, DockDrop);

        public void Set(int k, Cart state) => slots[k] = new(state);
        public void PopAfter(int k, float seconds) => slots[k] = slots[k] with { S = Cart.Popping, T = -seconds };

        /// <summary>Fits the dock to the pet's price and to what is paid, moves its planks, and draws it.</summary>
        public void Board(float dt)
        {
            n = PetHall.Price(pet);
            KeepCount(Math.Min(PetHall.Paid(pet), n));
            foreach (ref var slot in slots.AsSpan(0, n)) Step(ref slot, dt);
            if (lab.Shown) Draw();
        }

        /// <summary>
        /// Makes the planks match the number paid. Those that were paid unseen, as in a loaded party, are there at once.
        /// </summary>
        void KeepCount(int paid)
        {
            int held = 0;
            foreach (var slot in slots)
                if (slot.S is >= Cart.Arriving and <= Cart.Live) held++;
            for (int k = 0; k < n && held < paid; k++)
                if (slots[k].S == Cart.Empty) (slots[k], held) = (new(Cart.Live, T: 0, -LOADED_SHIFT * k), held + 1);
            for (int k = slots.Length - 1; k >= 0 && held > paid; k--)
                if (slots[k].S == Cart.Live) (slots[k], held) = (default, held - 1);
        }

        static void Step(ref Slot slot, float dt)
        {
            slot.T += dt;
            slot = (slot.S, slot.T) switch
            {
                (Cart.Dropping, >= CART_IN) => new(Cart.Draining),
                (Cart.Draining, >= LAMPS * CART_LOCK) => new(Cart.Waiting),
                (Cart.Waiting, >= CART_WAIT) => new(Cart.Filling),
                (Cart.Filling, >= CART_FILL) => new(Cart.Live, T: 0, WorldTime.Now),
                (Cart.Popping, >= CART_POP) => new(Cart.Gone),
                _ => slot,
            };
        }

        /// <summary>Returns the pixels that a plank is still above its place t seconds after it began to drop.</summary>
        static float InsertUp(float t) => t < CART_DROP
            ? Maths.Lerp(DockDrop, 1, Ease.InQuad(t / CART_DROP))
            : 1 - Ease.Smooth((t - CART_DROP - CART_HALT) / CART_PRESS);
    }
}
