namespace Tarnwel;

public static partial class MenuMelody
{
    [Lasting(Because.PROGRAM)] static MenuMelodyPreview preview;

    /// <summary>Plays the whole chosen tune, or stops it. Which note the next press in the menu plays doesn't change.</summary>
    public static void Preview()
    {
        if (preview.Lives())
        {
            preview.Object.Discard();
            preview = null;
            return;
        }
        var player = new SceneObject("MenuMelodyPreview");
        player.Keep();
        preview = player.Add<MenuMelodyPreview>();
        preview.Notes = MELODIES[Chosen];
    }

    [NotSaved("проба мелодии: временный объект")]
    sealed class MenuMelodyPreview : Component
    {
        /// <summary>Seconds from note to note.</summary>
        const float PREVIEW_STEP = 0.17f;

        /// <summary>The tune, in semitones.</summary>
        public int[] Notes;

        /// <summary>Number of the next note, and seconds until it is played.</summary>
        int at;
        float t;

        protected override void OnFrame()
        {
            t -= Time.RealDelta;
            if (t > 0) return;
            if (at >= Notes.Length)
            {
                Object.Discard();
                return;
            }
            Play(Notes[at++]);
            t += PREVIEW_STEP;
        }
    }
}
