namespace Tarnwel;

// Picking a thing with the mouse, and the frame around it.
public sealed partial class Sandbox
{
    /// <summary>
    /// PICK_R: pixels within which a thing is picked. They are measured from a point AIM_Y pixels above its foot.
    /// </summary>
    const float PICK_R = 60, AIM_Y = 12;

    const int FRAME_ORDER = 7600;
    static readonly Color FRAME = new(0.35f, 0.95f, 1, 0.85f);

    public Entity Picked { get => field.Alive(); private set; }

    public void Deselect()
    {
        Picked = null;
        Changed?.Invoke();
    }

    void Pick()
    {
        if (!GameInput.ClickPressed() || Cheats.Inspect || GameInput.PointerOnHotspot) return;
        if (Camera.Main is not { } eye) return;
        var mouse = GameInput.MouseWorld(eye);
        float near = PICK_R;
        Picked = null;
        foreach (var thing in root.GetAll<Entity>())
        {
            float away = Vector2.Distance(thing.Pos + new Vector2(0, AIM_Y), mouse);
            if (away < near && SandboxKit.StandsAlone(thing)) (Picked, near) = (thing, away);
        }
        Changed?.Invoke();
    }

    /// <summary>Draws a thin frame around the picked thing.</summary>
    void Frame()
    {
        if (Picked is not { } thing || Painter.I is not { } painter) return;
        var box = (thing.Spr.Lives() && thing.Spr.Sprite.Lives() ? thing.Spr.Bounds : new(thing.X - 12, 0, 24, 32)).Grown(2);
        Edge(new(box.X, box.Top), new(box.W, 1));
        Edge(new(box.X, box.Y), new(box.W, 1));
        Edge(new(box.X, box.Y), new(1, box.H));
        Edge(new(box.Right, box.Y), new(1, box.H));

        void Edge(Vector2 from, Vector2 size) => painter.Rect(from, size, FRAME, FRAME_ORDER, unlit: true);
    }
}
