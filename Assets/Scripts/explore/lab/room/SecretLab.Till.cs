namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>
    /// What the outlet does. Coming: a plank flies to the hero. Going: it flies back, as his backpack has no room for it.
    /// </summary>
    enum Give { Idle, Coming, Going }

    /// <summary>
    /// A place for memory planks, which buy pets: the jar of spare ones, or a pet's pedestal. It has two tills, an intake on the left
    /// and an outlet on the right. One press of the beam moves one plank. The place tells its planks apart by a number, their slot.
    /// </summary>
    abstract class Till
    {
        protected readonly SecretLab Lab;

        /// <summary>World x of the place, between its two tills.</summary>
        protected readonly float X;

        /// <summary>Planks on their way from a backpack to this place.</summary>
        public readonly List<Flight> InFlights = [];
        readonly Counter intake, outlet;

        /// <summary>Seconds that a plank takes to leave its place before it dissolves.</summary>
        readonly float delay;
        Flight outFlight;
        Give state;

        /// <param name="inX">Pixels from the place's x to the intake's mast; outX to the outlet's. mastY: height of their feet.</param>
        /// <param name="seed">Lets the two masts sparkle at different times.</param>
        protected Till(SecretLab lab, float x, int inX, int outX, int mastY, int seed, float delay)
        {
            (Lab, X, this.delay) = (lab, x, delay);
            intake = new(lab, x + inX, mastY, frame: 0, seed);
            outlet = new(lab, x + outX, mastY, frame: 1, seed + 1);
        }

        /// <summary>Whether the outlet is busy: its plank flies to a hero, or back for want of room.</summary>
        public bool OutTaken => state != Give.Idle;
        public bool Busy => OutTaken || InFlights.Count > 0;

        /// <summary>Slot of the plank that has left its place while no backpack has made room for it yet; null for none.</summary>
        protected int? OutHeld => OutTaken && outFlight.Grain == null ? outFlight.Slot : null;
        protected SpriteRenderer[] Pictures => [intake.Body, intake.Sign, outlet.Body, outlet.Sign];

        /// <summary>Whether a plank can be put in now, and taken out.</summary>
        protected abstract bool Takes { get; }
        protected abstract bool Gives { get; }

        /// <summary>Books a plank as paid when it sets off from the player's backpack; returns its slot.</summary>
        protected abstract int Paid(int seat);
        protected abstract void Arrived(int slot);

        /// <summary>
        /// Takes a plank from its place; returns its slot. Taken follows if a backpack has room for it, or else Back, once it has
        /// flown back.
        /// </summary>
        protected abstract int Lift();
        protected abstract void Taken(int slot);
        protected abstract void Back(int slot);

        /// <summary>
        /// Add the points of a plank's way from a mast's foot to its slot, and from the slot to a mast's foot. The caller adds
        /// the foot itself.
        /// </summary>
        protected abstract void WayIn(Route route, int slot, Vector2 foot);
        protected abstract void WayOut(Route route, int slot, Vector2 foot);

        /// <summary>
        /// Whether the payer has another pet to exchange here: then Swap is called, which moves that pet's planks, and his
        /// backpack pays nothing.
        /// </summary>
        protected virtual bool CanSwap(Protagonist payer) => false;
        protected virtual void Swap(Protagonist payer) { }

        protected void StepTills(float dt)
        {
            if (!Lab.Shown && !Busy && intake.Stowed && outlet.Stowed) return;
            TakeIn(dt);
            GiveOut(dt);
        }

        void TakeIn(float dt)
        {
            bool open = Takes, flying = InFlights.Count > 0;
            var payer = intake.Customer(hero => CanSwap(hero) || open && hero.pack?.PartCount(MemoryPlank.PLANK_KIND) > 0);
            var tip = intake.Step(open, payer != null || flying, flow: flying ? -1 : 0, dt);
            if (intake.Serve(payer))
            {
                if (CanSwap(payer)) Swap(payer);
                else Pay(payer);
                Sfx.At("lab_plank_in", intake.Foot.X);
            }
            for (int i = InFlights.Count - 1; i >= 0; i--)
            {
                var f = InFlights[i];
                intake.Offer(f.Hero);
                Lab.route.FromHero(f.Hero, tip);
                Lab.route.Add(intake.Foot);
                WayIn(Lab.route, f.Slot, intake.Foot);
                bool arrived = f.Fly(dt);
                f.Departing();
                if (!arrived) continue;
                InFlights.RemoveAt(i);
                Arrived(f.Slot);
            }
        }

        void Pay(Protagonist payer)
        {
            if (payer.pack.TakePartGrain(MemoryPlank.PLANK_KIND) is not { } grain) return;
            InFlights.Add(new(Lab) { Hero = payer, Slot = Paid(payer.SeatNo), Grain = grain, Pack = payer.pack, HomeEnd = true });
        }

        void GiveOut(float dt)
        {
            bool open = OutTaken || Gives;
            var taker = open ? Taker() : null;
            int flow = state switch { Give.Coming => 1, Give.Going => -1, _ => 0 };
            var tip = outlet.Step(open, taker != null || OutTaken, flow, dt);
            if (OutTaken) FlyOut(outFlight, tip, dt);
            else if (outlet.Serve(taker))
            {
                (outFlight, state) = (new(Lab) { Hero = taker, Slot = Lift(), T = -delay, HomeStart = true }, Give.Coming);
                Sfx.At("lab_plank_out", outlet.Foot.X);
                Sfx.At("plank_get", taker.X);
            }
        }

        /// <summary>Returns the hero whom the outlet serves. One with a full backpack comes after a partner who has room.</summary>
        Protagonist Taker() =>
            outlet.Customer(static hero => hero.HasPlankRoom) ?? outlet.Customer(static hero => hero.pack != null);

        void FlyOut(Flight f, Vector2 tip, float dt)
        {
            outlet.Offer(f.Hero);
            Lab.route.Clear();
            WayOut(Lab.route, f.Slot, outlet.Foot);
            Lab.route.Add(outlet.Foot, tip);
            float reach = Lab.route.ToHero(f.Hero, tip);
            if (state == Give.Going) Lab.route.Reverse();
            else if (!Receive(f, f.Touched(reach))) return;
            if (!f.Fly(dt)) return;

            if (state == Give.Going) Back(f.Slot);
            // In a long frame all pixels arrive at once, before the backpack has been asked for room.
            else if (f.Grain == null && !Receive(f, share: 1)) return;
            f.Grain?.Reveal = 1;
            (outFlight, state) = (null, Give.Idle);
        }

        /// <summary>
        /// Makes room for a plank on its way, and takes the share of it that has reached the hero's mast. Returns false if his
        /// backpack sends it back.
        /// </summary>
        bool Receive(Flight f, float share)
        {
            if (f.T < 0) return true;
            if (f.Grain == null)
            {
                f.Grain = f.Hero.Alive()?.pack?.AddPartGrain(MemoryPlank.PLANK_KIND);
                if (f.Grain == null)
                {
                    // While the hero walks, the planks in his backpack jump about, and leave room for another only now and then.
                    if (share <= 0) return true;
                    f.Rebound();
                    state = Give.Going;
                    return false;
                }
                f.Grain.Reveal = 0;
                Taken(f.Slot);
            }
            f.Grain.Reveal = Math.Max(f.Grain.Reveal, share);
            return true;
        }
    }
}
