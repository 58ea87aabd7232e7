namespace Tarnwel;

public static partial class ForgeUi
{
    /// <summary>Asks for one line of text.</summary>
    public sealed class Ask(UiObject host)
    {
        const float W = 440, HEAD_H = 44, EDGE = 14;

        /// <summary>Y of the picture and of the second line, below the head.</summary>
        const float TOP_Y = -HEAD_H - EDGE;

        /// <summary>Side of the picture, and the height of the field and of the buttons.</summary>
        const float THUMB = 64, ROW_H = 34;

        UiObject box, veil;
        TextField field;
        Action<string> done;

        public bool Open => box.Lives();

        /// <summary>Opens the question. A picture (thumb) and a second line (sub) can tell what it is about.</summary>
        /// <param name="value">The text that the field holds at first.</param>
        /// <param name="onDone">Gets the text once it is confirmed; never called if the question is closed.</param>
        public void Show(string caption, string value, Action<string> onDone, Sprite thumb = null, string sub = "")
        {
            Close();
            done = onDone;
            bool tall = thumb != null || !string.IsNullOrEmpty(sub);
            float height = tall ? 186 : 150, x = thumb != null ? THUMB + 2 * EDGE : EDGE, width = W - x - EDGE;
            veil = Veil(host, alpha: 0.35f, Close);
            box = Glass(host, "ask", new(W, height), r: 10);
            SettingsMenu.At(box, MIDDLE, MIDDLE, new(0, 60), new(W, height));
            Head(caption);
            if (thumb != null) Picture(thumb);
            if (!string.IsNullOrEmpty(sub)) Ellipsize(Line(box, sub, new(x, TOP_Y), width, 18, 12, DIM, Mono), sub, width);
            field = Field(box, value ?? "", new(x, tall ? -80 : -60), new(width, ROW_H), Ended, padLeft: 12);
            const float DONE_W = 104, CANCEL_W = 96, GAP = 8, BELOW = 16, DONE_X = W - EDGE - DONE_W;
            float y = -(height - BELOW - ROW_H);
            Button(box, "Готово", new(DONE_X, y), new(DONE_W, ROW_H), Finish, primary: true, key: "Enter");
            Button(box, "Отмена", new(DONE_X - GAP - CANCEL_W, y), new(CANCEL_W, ROW_H), Close, key: "Esc");
            field.Focus();
        }

        public void Close()
        {
            veil.Discard();
            var gone = box;
            // Cleared first: discarding the field ends its editing, which must not call back any more.
            (box, veil, field) = (null, null, null);
            gone.Discard();
        }

        void Head(string caption)
        {
            Header(box, HEAD_H);
            HeadCloses(box, HEAD_H, Close);
            GlyphAt(box, G_TAG, 22, -22, 16, ACCENT);
            Line(box, caption, new(40, -12), 350, 20, 14, INK, bold: true);
            float x = 9;
            IconRight(box, ref x, -9, 26, Glyph(G_X), Close);
        }

        void Picture(Sprite thumb)
        {
            var card = Rounded(box, "thumb", 6, CARD);
            Top(card.Box, new(EDGE, TOP_Y), new(THUMB));
            Rounded(card.Box, "ring", 6, LINE, Skin.Ring).Box.Stretch();
            var pic = Plain(card.Box, "pic", Color.White);
            (pic.Sprite, pic.KeepAspect) = (thumb, true);
            pic.Box.Stretch(4);
        }

        /// <summary>Called when editing ends. Enter confirms the text; a click elsewhere just ends the editing.</summary>
        void Ended(string text)
        {
            if (!field.Lives() || Keyboard.Current is not { } keys) return;
            if (keys[Key.Enter].Down || keys[Key.NumpadEnter].Down) Finish();
            else if (keys[Key.Escape].Down) Close();
        }

        /// <summary>Closes the question and hands over the text.</summary>
        public void Finish()
        {
            if (!field.Lives()) return;
            string text = field.Text;
            var answer = done;
            Close();
            answer?.Invoke(text);
        }
    }
}
