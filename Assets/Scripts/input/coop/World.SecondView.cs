namespace Tarnwel;

// How the second player's view opens and closes.
public partial class World
{
    /// <summary>
    /// Makes the second view's camera, a copy of the first one. Once the views part it draws into a picture of its own.
    /// </summary>
    public void OpenSecondView()
    {
        var first = views[0];
        var hero = Seat.Second.Hero;
        if (!first.Cam.Lives() || !hero.Lives()) return;
        var camera = new SceneObject("Camera 2", Object).Add<Camera>();
        camera.CopyFrom(first.Cam);
        camera.Depth = first.Cam.Depth - 1;
        camera.Enabled = false;
        // The view comes in gradually, or is all there at once.
        int shown = glideIn ? 0 : 1;
        views[1] = new(1)
        {
            Cam = camera, camZoom = first.camZoom, firstLeft = first.camX <= hero.X,
            entering = glideIn, fold = shown, join = shown,
        };
        glideIn = false;
        vi = 1; // SnapCamera moves the view with this number.
        SnapCamera(hero.X, zoom: true);
        vi = 0;
        if (!cut.Built) BuildCut();
    }

    /// <summary>
    /// Gives the new second player the view of the last one, which still folds away. It may have stayed behind in space.
    /// </summary>
    internal void ReopenSecondView()
    {
        (views[1].gone, views[1].target) = (false, null);
        GroundSecondView();
        SecondVeil(0);
    }

    /// <summary>Lets the second view fold away, as its player has left. Its camera stays until that is over.</summary>
    public void KeepSecondView()
    {
        if (views[1].Cam.Lives()) views[1].gone = true;
    }

    /// <summary>Makes the next second view come in gradually, not at once.</summary>
    public void GlideSecondIn() => glideIn = true;

    /// <summary>Keeps the two views apart, however near the players are, until neither seat wants it any more.</summary>
    public void HoldApart(int seat, bool on) => apartHold[seat] = on;

    /// <summary>Darkens the second player's half: not at all for 0, to black for 1.</summary>
    public void SecondVeil(float a)
    {
        if (cutVeil.Lives()) cutVeil.Color = Color.Black.WithAlpha(Maths.Clamp01(a));
    }
}
