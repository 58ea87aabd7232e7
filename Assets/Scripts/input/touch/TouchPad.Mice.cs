namespace Tarnwel;

// Fingers as a mouse, for menus; and the mouse as a finger, for trying touch at a desk.
public static partial class TouchPad
{
    /// <summary>Maximum seconds of a tap with two fingers that counts as the right button in the settings.</summary>
    const float TWO_TAP = 0.45f;
    const int FAKE_FINGER = 1;

    /// <summary>Steps, one a frame, of the right click that a tap with two fingers makes.</summary>
    enum RightPhase { Idle, Press, Release }

    [Lasting(Because.INPUT)] static Mouse twin;
    [Lasting(Because.INPUT)] static RightPhase rightPhase;

    /// <summary>
    /// Fingers on the screen in the last frame, and the most at a time, also above two, since the first came down.
    /// </summary>
    [Lasting(Because.INPUT)] static int fingersWas, twoMax;

    /// <summary>Time at which the first finger came down.</summary>
    [Lasting(Because.INPUT)] static double firstAt;

    /// <summary>Place at which the first finger came down; a tap with two presses the right button there.</summary>
    [Lasting(Because.INPUT)] static Vector2 rightAt;

    /// <summary>The touchscreen that the real mouse plays; null if it doesn't.</summary>
    [Lasting(Because.INPUT)] static Touchscreen fake;
    [Lasting(Because.INPUT)] static bool fakeDown;

    /// <summary>A virtual mouse that fingers move, for menus; null until there is a touchscreen.</summary>
    public static Mouse Twin => twin;

    static bool InSettings => Halt.Holds("settings");

    /// <summary>Moves the virtual mouse along with the first finger, and right-clicks with it after a tap with two.</summary>
    static void MoveVirtualMouse(Touchscreen screen)
    {
        if (twin is not { Connected: true }) twin = Devices.AddVirtualMouse("TouchMouse");
        WatchTwoTap(screen);
        if (rightPhase == RightPhase.Idle)
        {
            // In a game that isn't played by touch, menus obey the mouse used last. The system itself reports a finger as a
            // mouse, so a tap would count twice.
            if (Mobile) twin.SetState(screen.Primary.Position, left: screen.Primary.Held && ReleaseMenu.IsOpen && !InSettings);
            return;
        }
        twin.SetState(rightAt, right: rightPhase == RightPhase.Press);
        rightPhase = rightPhase == RightPhase.Press ? RightPhase.Release : RightPhase.Idle;
    }

    static void WatchTwoTap(Touchscreen screen)
    {
        int count = 0;
        for (int i = 0; i < Math.Min(screen.Touches.Count, MAX); i++)
            if (screen.Touches[i].Held) count++;
        if (count > 0 && fingersWas == 0) (firstAt, twoMax, rightAt) = (Time.RealNow, 0, screen.Primary.Position);
        twoMax = Math.Max(twoMax, count);
        bool lifted = count == 0 && fingersWas > 0;
        if (lifted && InSettings && twoMax == 2 && Time.RealNow - firstAt < TWO_TAP) rightPhase = RightPhase.Press;
        fingersWas = count;
    }

    /// <summary>On a computer where the game is played by touch, lets the real mouse act as a finger.</summary>
    static void MouseFinger()
    {
        if (App.Android || !Mobile)
        {
            if (fake != null) Devices.Remove(fake);
            fake = null;
            return;
        }
        if (RealMouse() is not { } mouse) return;
        if (fake is not { Connected: true }) (fake, fakeDown) = (Devices.AddVirtualTouchscreen("MouseFinger"), false);
        if (Touchscreen.Current != fake) fake.MakeCurrent();

        bool held = mouse.Left.Held && !InSettings;
        if (held) fake.SetTouch(FAKE_FINGER, fakeDown ? TouchPhase.Moved : TouchPhase.Began, mouse.Position);
        else if (fakeDown) fake.SetTouch(FAKE_FINGER, TouchPhase.Ended, mouse.Position);
        fakeDown = held;
    }

    static Mouse RealMouse()
    {
        for (int i = 0; i < Mouse.All.Count; i++)
            if (Mouse.All[i] != twin) return Mouse.All[i];
        return null;
    }
}
