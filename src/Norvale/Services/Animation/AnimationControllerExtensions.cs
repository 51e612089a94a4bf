/*
 * Adds two methods to Tween that hand it to AnimationController.Instance, either behind a stream's
 * queued animations or beside them.
 */
using Kiln;

namespace Norvale.Services.Animation;

public static class AnimationControllerExtensions
{
    extension(Tween tween)
    {
        public void AddToStream(AnimationStreamType stream) => AnimationController.Instance.AddAnimation(stream, tween);

        public void AddToStreamParallel(AnimationStreamType stream) => AnimationController.Instance.AddParallelAnimation(stream, tween);
    }
}
