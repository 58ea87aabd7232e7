using static Tarnwel.LabInsideData;

namespace Tarnwel;

public sealed partial class SecretLab
{
    // The left till pays for the pet, the right one pays back. Planks travel between them and the dock along two booms.
    sealed partial class Ped
    {
        /// <summary>Pixels above a slot from which a flying plank comes down into it, and to which one rises out of it.</summary>
        const float OVER_DOCK = 24;

        protected override bool Takes => PetHall.CanPay(I) && Dock.FreeCart >= 0;
        protected override bool Gives => PetHall.CanRefund(I) && Dock.TopCart >= 0;

        protected override bool CanSwap(Protagonist payer) => Lab.CanSwap(payer, this);
        protected override void Swap(Protagonist payer) => Lab.Swap(payer, this);

        protected override int Paid(int seat)
        {
            PetHall.Pay(I, seat);
            int place = Dock.FreeCart;
            Dock.Set(place, Cart.Arriving);
            return place;
        }

        /// <summary>Called when a plank has reached its slot.</summary>
        protected override void Arrived(int place) => Dock.Set(place, Cart.Dropping);

        protected override int Lift()
        {
            int place = Dock.TopCart;
            PetHall.Refund(I);
            Dock.Set(place, Cart.Popping);
            return place;
        }

        /// <summary>Called when a backpack has room for the plank that was lifted.</summary>
        protected override void Taken(int place)
        {
            PetHall.Taken(I);
            Dock.Set(place, Cart.Empty);
        }

        /// <summary>Called when a plank for which no backpack had room has flown back.</summary>
        protected override void Back(int place)
        {
            PetHall.Unrefund(I);
            Dock.Set(place, Cart.Dropping);
        }

        protected override void WayIn(Route route, int place, Vector2 foot)
        {
            for (int j = 0; j < BoomX.Length; j++) route.Add(new(X + BoomX[j], BoomY[j]));
            route.Add(Dock.Mouth(place) + new Vector2(0, OVER_DOCK), Dock.Mouth(place));
        }

        protected override void WayOut(Route route, int place, Vector2 foot)
        {
            route.Add(Dock.Mouth(place), Dock.Mouth(place) + new Vector2(0, OVER_DOCK));
            for (int j = BoomX.Length - 1; j >= 0; j--) route.Add(new(X - BoomX[j], BoomY[j]));
        }
    }
}
