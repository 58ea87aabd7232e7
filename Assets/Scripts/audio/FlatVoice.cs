namespace Tarnwel;

/// <summary>Sounds without a place, for what is shown over the world.</summary>
public sealed partial class FlatVoice
{
    /// <param name="clips">By the sound's id, as are the gains; both stay the owner's.</param>
    [Unbuilt] public FlatVoice(SceneObject host, Dictionary<string, List<AudioClip>> clips, Dictionary<string, float> gains) { }

    [Unbuilt] public void Once(string id) { }
    [Unbuilt] public void Hold(string id, float k, float pitch = 1) { }

    /// <summary>Goes on with a clip that was playing elsewhere.</summary>
    [Unbuilt] public void Carry(AudioClip clip, float time, float vol, float pitch) { }

    /// <summary>Takes over a loop.</summary>
    [Unbuilt] public void Adopt(string id, float time, float vol) { }

    [Unbuilt]
    public bool LoopNow(string id, out float time, out float vol)
    {
        time = vol = 0;
        return false;
    }

    /// <summary>All loops fall silent, and go on.</summary>
    [Unbuilt] public void Hush() { }
}
