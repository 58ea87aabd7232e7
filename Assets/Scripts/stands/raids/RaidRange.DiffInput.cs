namespace Tarnwel;

public sealed partial class RaidRange
{
    /// <summary>Lets the pointer drag the skull of a difficulty plate, or choose a level by a click beside it.</summary>
    public sealed class DiffInput : Component, IPointerDown, IPointerUp, IMayDrag, IDrag, IClick
    {
        public DifficultyPlate Plate;

        /// <summary>Whether the button went down on the skull. Kept past its release, so that the click then chooses no level.</summary>
        bool grabbed;

        public void OnPointerDown(PointerEvent e)
        {
            if (e.Button == PointerButton.Left) grabbed = Plate.Grab(e.Position);
        }

        public void OnMayDrag(PointerEvent e) => e.UsesThreshold = false;

        public void OnDrag(PointerEvent e)
        {
            if (grabbed) Plate.DragTo(e.Position);
        }

        public void OnPointerUp(PointerEvent e)
        {
            if (grabbed) Plate.Drop();
        }

        public void OnClick(PointerEvent e)
        {
            if (!grabbed && e.Button == PointerButton.Left) Plate.Pick(e.Position);
            grabbed = false;
        }
    }
}
