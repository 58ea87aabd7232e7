namespace Tarnwel;

public static partial class GameInput
{
    public sealed partial class Controls
    {
        /// <summary>The fan of emotes is open and takes the seat's commands.</summary>
        public bool FanOpen;
        public int FanPick;

        /// <summary>After the fan has shut, until every command is released.</summary>
        bool fanQuiet;

        /// <summary>Since when Up has been held; -1 when it isn't.</summary>
        float upSince = -1;

        /// <summary>The emote that was chosen and not yet taken; -1 for none.</summary>
        int fanSent = -1;

        /// <summary>When the open fan was last stepped.</summary>
        float fanIdle;

        /// <summary>The Up that opened the fan is still down, and sends nothing.</summary>
        bool upAgain;

        bool Quiet => FanOpen || fanQuiet;

        /// <summary>An Up that has entered a building or a cabin is used up.</summary>
        bool UpFree => !eaten[(int)Command.Up] && RawHeld(Command.Up);

        /// <summary>
        /// Updates the fan, once per tick. It uses only raw commands and the world's time, so both machines agree.
        /// </summary>
        /// <param name="hold">Seconds for which Up is held to open the fan.</param>
        /// <param name="idle">Seconds without a step after which it shuts.</param>
        public void StepFan(bool may, float now, float hold, float idle, int kinds)
        {
            if (may) Frame();
            if (fanQuiet && !AnyRawHeld()) fanQuiet = false;
            if (!FanOpen) AwaitFan(may && UpFree, now, hold);
            else if (may) Choose(now, idle, kinds);
            else ShutFan();
        }

        void AwaitFan(bool up, float now, float hold)
        {
            if (up && upSince < 0) upSince = now;
            if (up && now - upSince < hold) return;
            upSince = -1;
            if (up) (FanOpen, fanIdle, upAgain) = (true, now, true);
        }

        void Choose(float now, float idle, int kinds)
        {
            upAgain &= UpFree;
            int step = (JustPressed(Command.Right) ? 1 : 0) - (JustPressed(Command.Left) ? 1 : 0);
            if (step != 0) (FanPick, fanIdle) = (Maths.Repeat(FanPick + step, kinds), now);
            bool sends = JustPressed(Command.Up) && !upAgain || JustPressed(Command.Down) || JustPressed(Command.Action);
            if (sends) fanSent = FanPick;
            if (sends || now - fanIdle >= idle) ShutFan();

            bool JustPressed(Command c) => RawPressed(c, firm: false);
        }

        public void ShutFan() => (FanOpen, fanQuiet) = (false, AnyRawHeld());

        /// <summary>The emote that was chosen since the last call, or -1.</summary>
        public int TakeEmote()
        {
            int sent = fanSent;
            fanSent = -1;
            return sent;
        }

        void ForgetFan()
        {
            FanOpen = fanQuiet = false;
            (FanPick, upSince, fanSent) = (0, -1, -1);
        }
    }
}
