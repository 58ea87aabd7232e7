return App.Run(args);
