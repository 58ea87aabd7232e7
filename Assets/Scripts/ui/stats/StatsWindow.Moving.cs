namespace Tarnwel;

// Scrolling a panel's content by the wheel, and dragging the panel itself.
public sealed partial class StatsWindow
{
    /// <summary>
    /// Canvas units per notch of the wheel, and the seconds after which the content still has 41% of its way to go.
    /// </summary>
    const float WHEEL_STEP = 60, WHEEL_SMOOTH = 0.12f;

    /// <summary>Scrolls a list smoothly by the wheel.</summary>
    sealed class Smooth(ScrollView scroll)
    {
        /// <summary>
        /// Canvas units: a jump beyond MOVED means that something else has scrolled; within THERE the content has arrived.
        /// </summary>
        const float MOVED = 0.5f, THERE = 0.05f;

        /// <summary>
        /// Offsets in canvas units: target, to which the list moves, and last, which this class set in the frame before. vel: its
        /// speed, per second.
        /// </summary>
        float target, vel, last;

        /// <summary>Scrolls to the top at once.</summary>
        public void Top() => scroll.Offset = target = vel = last = 0;

        /// <param name="covered">Whether another panel lies under the pointer; the wheel then scrolls that one.</param>
        public void Tick(Mouse mouse, bool covered = false)
        {
            if (!scroll.Object.ActiveInTree) return;
            float at = scroll.Offset;
            if (Math.Abs(at - last) > MOVED) (target, vel) = (at, 0);
            if (!covered && mouse != null && Math.Abs(mouse.Wheel.Y) > 0.01f && scroll.Box.Contains(mouse.Position))
                target -= Math.Sign(mouse.Wheel.Y) * WHEEL_STEP;
            target = Math.Clamp(target, 0, Math.Max(0, scroll.ContentHeight - scroll.ViewHeight));
            at = Maths.Damp(at, target, ref vel, WHEEL_SMOOTH, Time.RealDelta);
            if (Math.Abs(at - target) < THERE) (at, vel) = (target, 0);
            scroll.Offset = last = at;
        }
    }

    [NotSaved("ручка окна статистики")]
    public sealed class Drag : Component, IBeginDrag, IDrag
    {
        /// <summary>The panel that is dragged.</summary>
        public UiObject Win;

        public static void ToFront(UiObject panel) => panel.Index = panel.Parent.Children.Count - 1;

        public void OnBeginDrag(PointerEvent e) => ToFront(Win);

        public void OnDrag(PointerEvent e) => Move(Win, e.Delta / Math.Max(0.01f, Win.Canvas.ScaleFactor));

        /// <summary>Moves a panel by some canvas units, but never beyond the screen's edges.</summary>
        public static void Move(UiObject panel, Vector2 by)
        {
            var (room, own) = (((UiObject)panel.Parent).Rect, panel.Rect);
            panel.LocalPosition = Vector2.Clamp(panel.LocalPosition + by, room.Min - own.Min, room.Max - own.Max);
        }
    }
}
