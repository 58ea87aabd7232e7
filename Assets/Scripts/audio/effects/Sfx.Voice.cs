namespace Tarnwel;

public sealed partial class Sfx
{
    /// <summary>A voice, which plays one sound at a time, and what it plays now.</summary>
    sealed class Voice(AudioSource source)
    {
        public readonly AudioSource source = source;
        public string id;

        /// <summary>True for a sound of the world: it pauses with the world and is panned by its place, if it has one.</summary>
        public bool world;

        /// <summary>True while the voice waits for the end of a pause.</summary>
        public bool frozen;
        public object owner;

        /// <summary>Pixels from the owner to the sound's place, which goes along with him.</summary>
        public float fromOwner;

        /// <summary>Seconds left of the short fade with which a sound is cut off, and the volume at which it began.</summary>
        public float cutLeft, cutFrom;
        public Spot spot;

        /// <summary>Volume without the loss by distance, as a share of the player's setting.</summary>
        public float gain;

        public bool Busy => source.Playing || frozen;
        public bool Fading => cutLeft > 0;

        /// <summary>Lets the sound fade out at once.</summary>
        public void Cut() => (cutLeft, cutFrom) = (CUT_FADE, source.Volume);

        public void Stop()
        {
            source.Stop();
            frozen = false;
        }
    }

    /// <summary>Voice from which the search for an idle one begins.</summary>
    int next;

    /// <summary>Returns an idle voice; if all are busy, the quietest one, and a paused one only if there is no other.</summary>
    Voice FreeVoice()
    {
        int live = Live;
        if (next >= live) next = 0;
        for (int i = 0; i < live; i++)
        {
            int at = (next + i) % live;
            if (voices[at].Busy) continue;
            next = (at + 1) % live;
            return voices[at];
        }

        Voice quietest = null;
        for (int i = 0; i < live; i++)
            if (!voices[i].frozen && (quietest == null || voices[i].source.Volume < quietest.source.Volume)) quietest = voices[i];
        if (quietest != null) return quietest;

        var taken = voices[next];
        next = (next + 1) % live;
        taken.frozen = false;
        return taken;
    }

    /// <summary>Prepares a free voice with a clip. The caller starts it.</summary>
    /// <param name="gain">Volume as a share of the player's setting, with the loss by distance already taken off.</param>
    Voice Take(string id, AudioClip clip, float gain, float pan, float pitch, in Spot spot, bool world, object owner)
    {
        CheckName(id, clip);
        var voice = FreeVoice();
        voice.source.Clip = clip;
        voice.source.Volume = Volume * gain;
        voice.source.Pitch = pitch;
        voice.source.Pan = pan;
        (voice.id, voice.world, voice.owner, voice.cutLeft, voice.spot) = (id, world, owner, 0, spot);
        if (owner is Component maker && maker.Lives()) voice.fromOwner = spot.X - maker.Object.Position.X;
        float byDistance = spot.Placed ? Gain(spot, out _) : 1;
        voice.gain = byDistance > 0.001f ? gain / byDistance : 1;
        return voice;
    }

    void StopAll()
    {
        foreach (var voice in voices)
            if (voice.Busy) voice.Stop();
    }

    void Freeze(bool stop)
    {
        if (stop == paused) return;
        paused = stop;
        foreach (var voice in voices)
        {
            if (stop && voice.world && voice.source.Playing)
            {
                voice.source.Pause();
                voice.frozen = true;
            }
            else if (!stop && voice.frozen)
            {
                voice.source.Resume();
                voice.frozen = false;
            }
        }
        FreezeHeld(stop);
    }

    /// <summary>Goes on fading out the sounds that were cut off.</summary>
    void FadeCut()
    {
        foreach (var voice in voices)
        {
            if (!voice.Fading || voice.frozen) continue;
            voice.cutLeft -= Time.RealDelta;
            if (voice.cutLeft > 0) voice.source.Volume = voice.cutLeft * voice.cutFrom / CUT_FADE;
            else
            {
                voice.cutLeft = 0;
                voice.Stop();
                voice.owner = null;
            }
        }
    }

    /// <summary>Updates volume and pan of the world's sounds while their owners and the listeners move.</summary>
    void Follow()
    {
        foreach (var voice in voices)
        {
            if (!voice.world || voice.Fading || !voice.source.Playing) continue;
            if (!voice.spot.Placed)
            {
                // A sound from the sky still obeys the player's volume.
                voice.source.Volume = Volume * voice.gain;
                continue;
            }
            if (voice.owner is Component owner && owner.Lives())
                voice.spot = voice.spot with { X = owner.Object.Position.X + voice.fromOwner };
            float gain = Gain(voice.spot, out float pan);
            voice.source.Volume = Volume * Maths.Clamp01(gain * voice.gain);
            voice.source.Pan = pan;
        }
    }
}
