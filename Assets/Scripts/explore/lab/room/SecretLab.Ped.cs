using static Tarnwel.LabInsideData;

namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>The pedestal of one pet: grey until the pet is brought to the lab, then with its figure while nobody owns it.</summary>
    sealed partial class Ped : Till
    {
        /// <summary>Seconds in which the pedestal takes on colour, lights up, and shows its figure.</summary>
        const float MUTE_TIME = 1, ON_TIME = 0.8f, PET_FADE = 0.7f;

        /// <summary>
        /// Pixels of the pet's figure: how far right of the pedestal's middle it stands, how far it bobs up and down, and from
        /// how high above its place it comes down while it fades in.
        /// </summary>
        const float PET_ASIDE = -2, BOB_AMP = 1.5f, PET_RISE = 14;

        /// <summary>Seconds of one bob.</summary>
        const float BOB_PERIOD = 2.8f;

        /// <summary>
        /// The figures' breathing: seconds from breath to breath, seconds by which each pet is ahead of the one before it in
        /// PetHall.Keys, and frames per second.
        /// </summary>
        const float BREATH_EVERY = 3.2f, BREATH_SHIFT = 0.9f, BREATH_FPS = 10;

        /// <summary>Number of the pet in <see cref="PetHall"/>.</summary>
        public readonly int I;
        public readonly Dock Dock;

        /// <summary>The pedestal when lit, the pedestal while it is grey, the emblem on it, and the pet's figure.</summary>
        readonly SpriteRenderer lit, grey, decor, pet;
        readonly Sprite idle;
        readonly Sprite[] breath;

        /// <summary>Greys the unlit pedestal, its emblem, dock, intake and outlet; null if that material is missing.</summary>
        readonly Material mute;

        /// <summary>How grey the pedestal is, how far it is lit, and how much of its figure is there, 0 to 1.</summary>
        float muteK, onK, petK;

        /// <summary>Whether the figure looks left, as the pet did when it came back.</summary>
        bool petFlip;

        public Ped(SecretLab lab, int i, Material muted)
            : base(lab, lab.PedX(i), PayX, RefundX, MastY, seed: 2 * i, delay: Dock.CART_POP)
        {
            var kind = PetKind.Of(PetHall.Keys[i]);
            (I, muteK) = (i, PetHall.Home(i) ? 0 : 1);
            (idle, breath) = (Tex.Pick(kind?.Frames("idle"), 0), kind?.Frames("breath") ?? []);
            grey = lab.Make(Tex.One("lab_ped"), ORDER_IN, X);
            grey.Object.Z = -0.02f;
            lit = lab.Make(Tex.One("lab_ped_on"), ORDER_ON, X);
            decor = lab.Make(Tex.Frames("lab_decor").ElementAtOrDefault(i), ORDER_ON, X);
            decor.Object.Z = -0.01f;
            pet = lab.Make(idle, ORDER_PET, X);
            Dock = new(lab, i, X);
            if (muted == null) return;
            mute = new(muted, "SpriteMute ped " + i);
            OwnedAssets.Hold(lab.Object, mute);
            foreach (var picture in (SpriteRenderer[])[grey, decor, Dock.Back, Dock.Front, .. Pictures]) picture.Material = mute;
        }

        /// <summary>Place of the pet's figure, which bobs over the pedestal.</summary>
        public Vector2 Perch =>
            new(X + PetDX + PET_ASIDE, PetY + BOB_AMP * Maths.Sin(MathF.Tau * WorldTime.Now / BOB_PERIOD + I));

        public void Step(float dt)
        {
            bool home = PetHall.Home(I);
            onK = Maths.Toward(onK, home ? 1 : 0, dt / ON_TIME);
            muteK = Maths.Toward(muteK, home ? 0 : 1, dt / MUTE_TIME);
            float shown = KeepPet() ? 1 : 0;
            petK = Maths.Toward(petK, shown, dt / PET_FADE);
            if (Lab.Shown) Draw();
            Dock.Board(dt);
            StepTills(dt);
        }

        /// <summary>
        /// Takes in a pet that has jumped back onto the pedestal, and lets a bought one down. Returns whether the figure is to show.
        /// </summary>
        bool KeepPet()
        {
            if (PetHall.Live(I) is { Seated: true } back)
            {
                (petFlip, petK) = (back.Face < 0, 1);
                PetHall.Recall(I);
            }
            bool there = PetHall.Home(I) && idle != null && PetHall.Live(I) == null;
            // A pet waits on its pedestal until its last plank has landed, also one that comes from another pedestal (SwapInto).
            if (!PetHall.Bought(I) || InFlights.Count > 0 || Lab.SwapInto(this)) return there;
            if (there && PetHall.Pending(I))
            {
                PetHall.Release(I, Lab.Guests, Perch, petFlip ? -1 : 1);
                petK = 0;
            }
            return false;
        }

        void Draw()
        {
            mute?.Values.Set("_Mute", Ease.Smooth(muteK));
            (grey.Enabled, grey.Color, decor.Color) = (mute != null && muteK > FAINTEST, Lab.Tint, Lab.Tint);
            (lit.Enabled, lit.Color) = (onK > FAINTEST, Color.White.WithAlpha(Ease.Smooth(onK) * Lab.seen));

            float there = Ease.Smooth(petK);
            int breathing = (int)((WorldTime.Now + BREATH_SHIFT * I) % BREATH_EVERY * BREATH_FPS);
            (pet.Enabled, pet.Color, pet.FlipX) = (there > FAINTEST, Color.White.WithAlpha(there * Lab.seen), petFlip);
            pet.Sprite = breathing < breath.Length ? breath[breathing] : idle;
            pet.Object.Position = Perch + new Vector2(0, (1 - there) * PET_RISE);
        }
    }
}
