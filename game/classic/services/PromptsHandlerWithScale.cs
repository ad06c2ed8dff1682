/*
 * Draws attention to an image by a looping tween of half a second each way: one handler runs the
 * colour to green and back, the other the scale. Each remembers the look the image had when the
 * handler was built. Call StopPrompts before SetCurrentState, or the loop and the way back work on
 * the same property.
 */
using SkiaSharp;

namespace XRay
{
    /// <summary>Draws a child's eyes to a picture.</summary>
    public interface IPromptsHandler1
    {
        void ExecutePrompts();
        void StopPrompts();
        /// <summary>Back to its own look.</summary>
        void SetCurrentState();
    }

    public abstract class APromptsHandler1 : IPromptsHandler1
    {
        protected Tween? tweener;

        public abstract void ExecutePrompts();
        public abstract void SetCurrentState();
        /// <summary>
        /// Does nothing before the first ExecutePrompts, while tweener is still null.
        /// </summary>
        public void StopPrompts() => tweener?.Kill();
    }

    /// <summary>The picture glows green.</summary>
    public sealed class PromptsHandlerWithColor1(Image image) : APromptsHandler1
    {
        const float seconds = 0.5f;
        static readonly SKColor colorGreen = new(0xFF2EF381);
        readonly SKColor currentStartColor = image.Colour;

        public override void ExecutePrompts() => tweener = image.ColourTo(colorGreen, seconds).Loop(-1, LoopKind.BackAndForth);
        public override void SetCurrentState() => image.ColourTo(currentStartColor, seconds);
    }
}

namespace Assets.Game._Airport_New.Scripts._Munto
{
    /// <summary>The picture grows and shrinks.</summary>
    public sealed class PromptsHandlerWithScale(Image image) : XRay.APromptsHandler1
    {
        const float seconds = 0.5f;
        readonly Vector2 currentStartScale = image.Node.Scale;

        /// <summary>
        /// The 0.1 is added on both axes, not multiplied: a scale of 1 grows to 1.1, one of 0.5 to
        /// 0.6.
        /// </summary>
        public override void ExecutePrompts() => tweener = image.Node.ScaleTo(currentStartScale + new Vector2(0.1f), seconds).Loop(-1, LoopKind.BackAndForth);
        public override void SetCurrentState() => image.Node.ScaleTo(currentStartScale, seconds);
    }
}
