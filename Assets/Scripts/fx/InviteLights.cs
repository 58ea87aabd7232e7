namespace Tarnwel;

/// <summary>Green lights that run along strips on a thing that stands still, and invite the player to come.</summary>
public static partial class InviteLights
{
    /// <summary>Pixels by which a thing may shift and still counts as standing.</summary>
    const float MOVE_EPS = 0.01f;

    /// <summary>Minimum seconds in which lights fade.</summary>
    const float SHORTEST_FADE = 0.01f;

    /// <summary>Seconds in which the lights of a hidden thing fade.</summary>
    const float HIDDEN_FADE = 0.2f;

    /// <summary>The lights of one thing. Times are those of the effects' clock.</summary>
    sealed class Track
    {
        /// <summary>The thing that has the lights.</summary>
        public object Key;

        /// <summary>When the first light set out, and when the thing stopped inviting: no light sets out after that.</summary>
        public float Since, Off = float.PositiveInfinity;

        /// <summary>When the lights began to fade (NaN if they don't), and the seconds in which they do.</summary>
        public float QuenchAt = float.NaN, QuenchFor;

        /// <summary>Moving: at the last call the thing was on its way, without lights. Flip: the strips are mirrored.</summary>
        public bool Moving, Flip;

        /// <summary>Tick of the last call of <see cref="Draw"/>.</summary>
        public int Frame;

        /// <summary>At the last call of <see cref="Draw"/>: x of the origin before rounding, and x of the thing.</summary>
        public float RawX, KeyX;
        public Vector2 Origin;
        public Vector2[][] Paths;
        public int Order;

        /// <summary>The only layer in which the lights are seen; −1 for all.</summary>
        public int Layer;

        /// <summary>True until the thing stops inviting. Its last lights run on after that.</summary>
        public bool On => float.IsPositiveInfinity(Off);
        public bool Fading => !float.IsNaN(QuenchAt);
    }

    [Party] static readonly List<Track> tracks = [];

    /// <summary>
    /// Draws a thing's lights. Called in each frame in which it invites; without calls the last lights run out.
    /// </summary>
    /// <param name="key">The thing.</param>
    /// <param name="paths">Start and end of each strip, relative to the origin.</param>
    public static void Draw(object key, Vector2 origin, Vector2[][] paths, bool flip, int order)
    {
        if (key == null || paths == null) return;
        var track = Of(key);
        bool unbroken = track != null && Dice.Tick - track.Frame <= 1;
        if (track == null) tracks.Add(track = new() { Key = key });
        if (!unbroken || !track.On || track.Moving) track.Since = Fx.Now;
        track.Moving = unbroken && Math.Abs(track.RawX - origin.X) > MOVE_EPS;
        (track.RawX, track.KeyX, track.Frame) = (origin.X, KeyPosX(key), Dice.Tick);
        if (track.Moving) return;
        (track.Off, track.QuenchAt) = (float.PositiveInfinity, float.NaN);
        (track.Origin, track.Paths, track.Flip) = (Maths.Round(origin), paths, flip);
        (track.Order, track.Layer) = (order, LayerOf(key));
        Render(track, Fx.Now);
    }

    /// <summary>Lets a thing's present lights fade within some seconds. If it is carried off, they move with it.</summary>
    public static void Quench(object key, float fade)
    {
        if (Of(key) is not { Fading: false, Moving: false } track) return;
        (track.QuenchAt, track.QuenchFor) = (Fx.Now, Math.Max(fade, SHORTEST_FADE));
        track.Off = Math.Min(track.Off, Fx.Now);
    }

    /// <summary>Lets lights run out if nobody has drawn them in this frame. Called at the frame's end.</summary>
    public static void Tick()
    {
        for (int i = tracks.Count - 1; i >= 0; i--)
            if (tracks[i].Frame != Dice.Tick && !ShowLast(tracks[i])) tracks.RemoveAt(i);
    }

    /// <summary>Shows the last lights of a thing. Returns false once there is nothing more to show.</summary>
    static bool ShowLast(Track track)
    {
        if (!track.Key.Lives()) return false;
        // A walker in a room is hidden with the room, and its lights would go on running over the street.
        if (track.Key is Component part && !part.IsOn()) Quench(part, HIDDEN_FADE);
        float moved = KeyPosX(track.Key) - track.KeyX;
        if (track.Fading && !float.IsNaN(moved)) (track.Origin.X, track.KeyX) = (track.Origin.X + moved, track.KeyX + moved);
        else if (track.Moving || Math.Abs(moved) > MOVE_EPS) return false;
        track.Off = Math.Min(track.Off, Fx.Now);
        return Render(track, Fx.Now);
    }

    static Track Of(object key)
    {
        foreach (var track in tracks)
            if (track.Key == key) return track;
        return null;
    }

    /// <summary>The x of a thing; NaN if it isn't in the scene.</summary>
    static float KeyPosX(object key) => key switch
    {
        Component part when part.Lives() => part.Object.Position.X,
        SceneObject thing when thing.Lives() => thing.Position.X,
        _ => float.NaN,
    };

    /// <summary>The layer of a thing's lights. What only one player sees invites only him.</summary>
    static int LayerOf(object key)
    {
        if (World.ScopeViewLayer >= 0) return World.ScopeViewLayer;
        return key is Component part && part.Lives() && World.IsViewOnlyLayer(part.Object.Layer) ? part.Object.Layer : -1;
    }
}
